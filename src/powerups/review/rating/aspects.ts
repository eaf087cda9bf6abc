import type { Wording } from '#/shared/language';
import { OpenAIGemCulture, OpenAIGemGoals } from '#/shared/writing/assistants';

export interface Aspect {
  /** Selects the language model's settings for suggestions. */
  kind: 'goals' | 'culture';
  /** The person's name follows the first part, then the translation of `has`, which is empty in English. */
  question: { english: readonly [before: string, about: string, after: string]; thai: Aspect['question']['english'] };
  label: Wording;
  /** Levels from 1 (lowest) to 4, each with its name and a hint for the example. */
  levels: readonly { name: Wording; hint: Wording }[];
  /** Parts of the prompts for the language model. */
  asks: {
    question: (name: string) => string;
    task: string;
    example: string;
    details: string;
    end: string;
  };
  grade: (prompt: string) => Promise<unknown>;
}

const goal: Aspect = {
  kind: 'goals',
  question: {
    english: ['How well has', 'met their goals', 'in the past month?'],
    thai: ['เดือนที่ผ่านมา', 'ทำเป้าหมายของเขา', 'ได้ดีแค่ไหน'],
  },
  label: ['Provide examples supporting this rating:', 'ยกตัวอย่างสิ่งที่ทำให้ได้คะแนนนี้:'],
  levels: [
    {
      name: ['Did Not Meet Goals', 'ทำไม่ได้ตามเป้าหมาย'],
      hint: [
        'Identify specific areas for improvement: Needs to enhance project management skills, Focus on improving sales techniques.',
        'จุดที่ต้องปรับปรุงแบบเจาะจง: จำเป็นต้องเพิ่มทักษะในเรื่องการจัดการโปรเจ็กต์, โฟกัสเรื่องการพัฒนาเทคนิคการขาย',
      ],
    },
    {
      name: ['Partially Met Goals', 'ทำตามเป้าได้บางส่วน'],
      hint: [
        'Note successes and areas for growth: Excelled in report accuracy but can improve in meeting reporting deadlines.',
        'บันทึกความสำเร็จและเรื่องที่สามารถพัฒนาให้ดีขึ้นต่อไป: มีความแม่นยำของการทำรายงานที่ดีเลิศ แต่จะดียิ่งขึ้นหากสามารถปรับเรื่องการส่งรายงานให้เสร็จตามกำหนดเวลา',
      ],
    },
    {
      name: ['Met Goals', 'ตามเป้าหมาย'],
      hint: [
        'Describe key accomplishments: Achieved all quarterly targets, Maintained high customer satisfaction.',
        'รายละเอียดความสำเร็จที่สำคัญ: ทำได้ตามเป้าหมายทุกไตรมาส, รักษาความพึงพอใจของลูกค้าได้ในระดับสูง',
      ],
    },
    {
      name: ['Exceeded Goals', 'เกินเป้าหมาย'],
      hint: [
        'Highlight standout achievements: Surpassed sales target by 30%, Led successful product launch ahead of schedule.',
        'ไฮไลต์ความสำเร็จที่โดดเด่น:  ยอดขายทะลุเป้า 30% ประสบความสำเร็จในการเปิดตัวสินค้าก่อนกำหนด',
      ],
    },
  ],
  asks: {
    question: (name) => `How well has ${name} met their goals in the past month?`,
    task: 'Evaluate the effectiveness in which a manager provides a simple example to support their rating for the following performance review question: ',
    example: 'Provided example supporting this rating: ',
    details: 'use numbers, details, and real-world examples where possible',
    end: '\n',
  },
  grade: OpenAIGemGoals,
};

const culture: Aspect = {
  kind: 'culture',
  question: {
    english: ['How well did', 'contribute to our company values', 'this past month?'],
    thai: ['ในเดือนที่ผ่านมา', 'ให้ความร่วมมือต่อค่านิยมองค์กร', 'ได้ดีเพียงใด?'],
  },
  label: ['List examples supporting this rating:', 'ยกตัวอย่างสิ่งที่ทำให้ได้คะแนนนี้:'],
  levels: [
    {
      name: ['Rarely', 'แทบจะไม่'],
      hint: [
        'Suggest improvements for aligning with values: Engage more in innovation efforts, Show customer-centric actions.',
        'ข้อเสนอแนะเพื่อการปรับปรุงให้สอดคล้องกับค่านิยมองค์กร: มีส่วนร่วมในการพยายามสร้างสรรค์สิ่งใหม่ๆ ให้มากขึ้น, แสดงออกถึงการให้ลูกค้าเป็นศูนย์กลาง (customer-centric)',
      ],
    },
    {
      name: ['Somewhat', 'ทำอยู่บ้าง'],
      hint: [
        'Mention instances of value alignment: Contributed to a project enhancing customer experience, Initiated a process improvement for efficiency.',
        'ตัวอย่างการกระทำที่สอดคล้องกับค่านิยมองค์กร: มีส่วนร่วมในโปรเจ็กต์เกี่ยวกับการยกระดับประสบการณ์ของลูกค้า, ริเริ่มการปรับปรุงขั้นตอนการทำงานให้มีประสิทธิภาพ',
      ],
    },
    {
      name: ['Consistently', 'สม่ำเสมอ'],
      hint: [
        'Detail value-driven behaviors: Consistently delivered exceptional service, Regularly contributed innovative ideas in meetings.',
        'พฤติกรรมที่ขับเคลื่อนค่านิยมองค์กรแบบละเอียด: ให้บริการที่ยอดเยี่ยมอยู่เสมอ, มีส่วนร่วมในการออกไอเดียใหม่ๆ ในที่ประชุมเป็นประจำ',
      ],
    },
    {
      name: ['Significantly', 'เป็นส่วนสำคัญ'],
      hint: [
        'Cite actions that embody core values: Spearheaded an innovative customer solution, Led by example in excellence and quality standards.',
        'ตัวอย่างการกระทำที่แสดงถึงค่านิยม: เป็นหัวหอกในการริ่เริ่มแก้ปัญหาให้ลูกค้าในแบบใหม่ๆ, ทำโดยตัวอย่างในเรื่องของความเป็นเลิศและมาตรฐานงานที่มีคุณภาพ',
      ],
    },
  ],
  asks: {
    question: (name) => `How well did ${name} contribute to our company values this past month?`,
    task: 'Evaluate the effectiveness with which a manager provides an example to support their rating for the following performance review question: ',
    example: 'Provide examples supporting this rating: ',
    details: 'use details and real-world examples where possible',
    end: '',
  },
  grade: OpenAIGemCulture,
};

export const aspects = { goal, culture };

/** Returns the hint for the example. Before a level is chosen it is that of level 3, which most people reach. */
export const hintFor = ({ levels }: Aspect, level: number): Wording => (levels[(level || 3) - 1] ?? levels[0])!.hint;
