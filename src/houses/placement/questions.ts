import type { Wording } from '#/shared/language';

export interface Question {
  question: Wording;
  /** The answer is the position of the choice, from 1. */
  choices: readonly [Wording, Wording, Wording];
}

const liking: Question['choices'] = [
  ['Always', 'ชอบมาก'],
  ['Sometimes', 'ชอบบ้าง'],
  ['Rarely', 'ไม่ค่อยชอบ'],
];

/** The nine questions that decide the user's house. */
export const questions: readonly Question[] = [
  {
    question: ['At work, I get the most satisfaction from', 'ในการทำงาน สิ่งที่ทำให้ฉันพอใจที่สุดคือ'],
    choices: [
      ['Getting to know my coworkers', 'ได้รู้จักเพื่อนร่วมงาน'],
      ['Learning something new', 'ได้เรียนรู้สิ่งใหม่'],
      ['Doing and achieving results', 'ได้ลงมือทำจนเห็นผล'],
    ],
  },
  {
    question: ['When I start a new project at work, the FIRST thing I do is', 'เมื่อเริ่มโปรเจกต์ใหม่ สิ่งแรกที่ฉันทำคือ'],
    choices: [
      ['Schedule a meeting to meet the team', 'นัดประชุมเพื่อทำความรู้จักทีม'],
      ['Gather, review, and analyze data', 'รวบรวม ทบทวน และวิเคราะห์ข้อมูล'],
      ['Create a work plan and timeline', 'วางแผนงานและกำหนดเวลา'],
    ],
  },
  {
    question: ['During a meeting, it is MOST important that we', 'ในการประชุม สิ่งที่สำคัญที่สุดคือ'],
    choices: [
      ['Get everyone on the same page', 'ทุกคนเข้าใจตรงกัน'],
      ['Keep on track with an agenda', 'เป็นไปตามวาระที่วางไว้'],
      ['Reach a conclusion', 'ได้ข้อสรุป'],
    ],
  },
  {
    question: ['My preferred communication style is', 'ฉันชอบสื่อสารแบบ'],
    choices: [
      ['Conversational and friendly', 'คุยสบายๆ เป็นกันเอง'],
      ['Detailed and structured', 'ละเอียดและเป็นระบบ'],
      ['Short and to the point', 'สั้นและตรงประเด็น'],
    ],
  },
  {
    question: ['At work, I pride myself most at being', 'ในการทำงาน ฉันภูมิใจที่สุดที่เป็นคน'],
    choices: [
      ['Friendly and easy to work with', 'เป็นมิตรและทำงานด้วยง่าย'],
      ['Analytical and thorough', 'ช่างวิเคราะห์และรอบคอบ'],
      ['Focused and quick in making decisions', 'มุ่งมั่นและตัดสินใจเร็ว'],
    ],
  },
  {
    question: ['I am comfortable in an analytical and research-oriented role', 'งานที่ต้องวิเคราะห์และค้นคว้าเหมาะกับฉันแค่ไหน'],
    choices: [
      ['Always', 'เหมาะมาก'],
      ['Sometimes', 'เหมาะพอสมควร'],
      ['Rarely', 'ไม่ค่อยเหมาะ'],
    ],
  },
  {
    question: [
      'I am comfortable in a relationship building and people-facing role',
      'ฉันชอบงานที่ได้พบปะและสร้างความสัมพันธ์กับผู้คนแค่ไหน',
    ],
    choices: liking,
  },
  {
    question: [
      'I am comfortable in a role with lots of tasks and strict deadlines',
      'ฉันชอบงานที่มีหลายอย่างต้องทำและกำหนดส่งเข้มงวดแค่ไหน',
    ],
    choices: liking,
  },
  {
    question: ['What role do you usually play in a team?', 'ปกติคุณมีบทบาทแบบไหนในทีม'],
    choices: [
      ['The mediator', 'ผู้ประสานใจ'],
      ['The perfectionist', 'ผู้ใส่ใจทุกรายละเอียด'],
      ['The taskmaster', 'ผู้ผลักดันงานให้สำเร็จ'],
    ],
  },
];
