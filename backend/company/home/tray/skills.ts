import type { Feature } from '../../feature';

type Texts = [en: string, th: string];

interface Skill {
  key: string;
  names: { en: string; th: string; ms: string; 'pt-br': string };
  /** Behaviours that show the skill. */
  attributes: Texts[];
}

const skills: Skill[] = [
  {
    key: 'skill-01-communication',
    names: { en: 'Communication', th: 'การสื่อสาร', ms: 'Komunikasi', 'pt-br': 'Comunicação' },
    attributes: [
      ['Gets to the point', 'พูดตรงประเด็น'],
      ['Listens before answering', 'ฟังก่อนตอบ'],
      ['Keeps everybody informed', 'แจ้งความคืบหน้าให้ทุกคนรู้'],
      ['Writes so that anybody understands', 'เขียนให้ใครก็เข้าใจได้'],
      ['Says early when something goes wrong', 'บอกแต่เนิ่นๆ เมื่อมีปัญหา'],
      ['Stays kind in difficult talks', 'ใจเย็นและสุภาพแม้คุยเรื่องยาก'],
    ],
  },
  {
    key: 'skill-02-teamwork',
    names: { en: 'Teamwork', th: 'การทำงานเป็นทีม', ms: 'Kerja berpasukan', 'pt-br': 'Trabalho em equipe' },
    attributes: [
      ['Helps without being asked', 'ช่วยเหลือโดยไม่ต้องรอให้ขอ'],
      ['Shares what they know', 'แบ่งปันความรู้ให้เพื่อนร่วมทีม'],
      ['Gives others the credit', 'ยกความดีความชอบให้คนอื่น'],
      ['Is open to other opinions', 'เปิดรับความเห็นที่แตกต่าง'],
      ['Keeps promises to the team', 'รักษาคำพูดที่ให้ไว้กับทีม'],
      ['Brings people together', 'ทำให้ทุกคนทำงานเข้ากันได้'],
    ],
  },
  {
    key: 'skill-03-ownership',
    names: { en: 'Ownership', th: 'ความรับผิดชอบ', ms: 'Rasa tanggungjawab', 'pt-br': 'Senso de dono' },
    attributes: [
      ['Finishes what they start', 'ทำสิ่งที่เริ่มไว้จนเสร็จ'],
      ['Admits mistakes and mends them', 'ยอมรับและแก้ไขความผิดพลาด'],
      ['Does not wait to be told', 'ลงมือทำโดยไม่ต้องรอคำสั่ง'],
      ['Cares about the details', 'ใส่ใจในรายละเอียด'],
      ['Delivers on time', 'ส่งงานตรงเวลา'],
      ['Thinks of what comes after', 'คิดเผื่อผลที่จะตามมา'],
    ],
  },
  {
    key: 'skill-04-problem-solving',
    names: { en: 'Problem solving', th: 'การแก้ปัญหา', ms: 'Penyelesaian masalah', 'pt-br': 'Solução de problemas' },
    attributes: [
      ['Finds the real cause', 'หาต้นเหตุที่แท้จริงเจอ'],
      ['Asks good questions', 'ตั้งคำถามที่ดี'],
      ['Weighs several ways', 'เปรียบเทียบหลายทางเลือก'],
      ['Stays calm under pressure', 'มีสติเมื่ออยู่ภายใต้ความกดดัน'],
      ['Decides in good time', 'ตัดสินใจได้ทันเวลา'],
      ['Learns from what happened', 'เรียนรู้จากสิ่งที่เกิดขึ้น'],
    ],
  },
  {
    key: 'skill-05-planning',
    names: { en: 'Planning', th: 'การวางแผน', ms: 'Perancangan', 'pt-br': 'Planejamento' },
    attributes: [
      ['Knows what matters most', 'รู้ว่าอะไรสำคัญที่สุด'],
      ['Sets goals that can be reached', 'ตั้งเป้าหมายที่ทำได้จริง'],
      ['Leaves room for surprises', 'เผื่อเวลาสำหรับเรื่องไม่คาดคิด'],
      ['Comes prepared', 'เตรียมตัวมาพร้อมเสมอ'],
      ['Sees risks early', 'มองเห็นความเสี่ยงล่วงหน้า'],
      ['Changes the plan when needed', 'ปรับแผนเมื่อจำเป็น'],
    ],
  },
  {
    key: 'skill-06-creativity',
    names: { en: 'Creativity', th: 'ความคิดสร้างสรรค์', ms: 'Kreativiti', 'pt-br': 'Criatividade' },
    attributes: [
      ['Has ideas of their own', 'มีไอเดียเป็นของตัวเอง'],
      ['Tries things out', 'กล้าลองทำสิ่งใหม่'],
      ['Builds on the ideas of others', 'ต่อยอดไอเดียของคนอื่น'],
      ['Finds simple answers', 'หาคำตอบที่เรียบง่าย'],
      ['Questions old habits', 'ตั้งคำถามกับวิธีเดิมๆ'],
      ['Makes others curious', 'จุดประกายให้คนอื่นอยากรู้'],
    ],
  },
  {
    key: 'skill-07-customers',
    names: { en: 'Customer care', th: 'การดูแลลูกค้า', ms: 'Khidmat pelanggan', 'pt-br': 'Cuidado com o cliente' },
    attributes: [
      ['Knows what customers need', 'เข้าใจความต้องการของลูกค้า'],
      ['Answers quickly', 'ตอบกลับรวดเร็ว'],
      ['Is patient', 'มีความอดทน'],
      ['Keeps what was promised', 'ทำตามที่รับปากไว้'],
      ['Passes on what customers say', 'นำเสียงของลูกค้ามาเล่าต่อ'],
      ['Goes one step further', 'ทำให้มากกว่าที่คาดหวัง'],
    ],
  },
  {
    key: 'skill-08-coaching',
    names: { en: 'Coaching others', th: 'การพัฒนาผู้อื่น', ms: 'Membimbing orang lain', 'pt-br': 'Desenvolver pessoas' },
    attributes: [
      ['Explains with patience', 'อธิบายอย่างใจเย็น'],
      ['Gives honest feedback', 'ให้ฟีดแบ็กอย่างตรงไปตรงมา'],
      ['Trusts others with real work', 'ไว้ใจมอบหมายงานสำคัญ'],
      ['Celebrates progress', 'ชื่นชมความก้าวหน้า'],
      ['Asks instead of telling', 'ถามแทนการสั่ง'],
      ['Makes time for people', 'มีเวลาให้เพื่อนร่วมงาน'],
    ],
  },
];

/** Skills that users can choose in peer feedback. */
export const skillCatalogue: Feature = {
  name: 'skillCatalogue',
  seed(cloud) {
    for (const { key, names, attributes } of skills) {
      cloud.set(`excels_company/demo/${key}`, { name: names.en, name_th: names.th, names, status: 'Y' });
      cloud.set(
        `excels_detail/${key}`,
        attributes.map(([text_en, text_th]) => ({ text_en, text_th })),
      );
    }
  },
};
