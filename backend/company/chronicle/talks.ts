import { aiman, arthit, chloe, daniel, emma, grace, malee, oliver, ploy, siriporn } from '../cast';

export interface Line {
  by: string;
  /** Hours after the post. */
  after: number;
  text: string;
  translated?: string;
  likes?: readonly string[];
  coins?: number;
  /** The earlier reply that it answers, by its place. */
  answers?: number;
  replies?: readonly Line[];
}

/** What colleagues said below posts, sessions and topics, by what these are called. */
export const talks: Readonly<Record<string, readonly Line[]>> = {
  'What should we stop doing?': [
    {
      by: chloe,
      after: 0.4,
      text: 'Meetings that could have been three lines. I would start with the Monday round.',
      translated: 'การประชุมที่เขียนสามบรรทัดก็พอ ฉันจะเริ่มจากประชุมเช้าวันจันทร์',
      likes: [emma, ploy, aiman, oliver],
      coins: 2,
      replies: [
        {
          by: daniel,
          after: 0.9,
          text: 'Agreed. Next Monday we try it in writing.',
          translated: 'เห็นด้วย วันจันทร์หน้าลองเขียนแทนกัน',
          likes: [chloe, emma],
        },
        {
          by: aiman,
          after: 1.2,
          text: 'I will miss the biscuits.',
          translated: 'ฉันคงคิดถึงคุกกี้',
          likes: [chloe],
          answers: 0,
        },
      ],
    },
    {
      by: ploy,
      after: 2.1,
      text: 'การตอบอีเมลหลังสองทุ่ม เช้าวันถัดมาก็ยังทันค่ะ',
      translated: 'Answering mails after eight in the evening. The next morning is early enough.',
      likes: [malee, arthit, emma],
      replies: [
        {
          by: arthit,
          after: 3,
          text: 'เห็นด้วยครับ ผมปิดการแจ้งเตือนไปแล้ว',
          translated: 'I agree. I have switched the notifications off already.',
        },
      ],
    },
    {
      by: aiman,
      after: 5,
      text: 'Printing slides. There is a list of better habits on https://habits.example/less-paper',
      translated: 'การพิมพ์สไลด์ มีรายการนิสัยที่ดีกว่าที่ https://habits.example/less-paper',
      likes: [grace],
    },
  ],
  'Animations in ten minutes': [
    {
      by: chloe,
      after: 3,
      text: 'Can I bring a drawing of my cat? I have no other ones.',
      translated: 'เอาภาพแมวที่วาดไว้มาได้ไหม ฉันมีแต่ภาพแมว',
      likes: [emma, aiman],
      replies: [
        {
          by: aiman,
          after: 3.5,
          text: 'Cats are perfect. They have tails.',
          translated: 'แมวเหมาะที่สุด เพราะมีหาง',
          likes: [chloe],
        },
      ],
    },
    {
      by: ploy,
      after: 20,
      text: 'มีเรียนออนไลน์ด้วยไหมคะ วันนั้นทำงานที่บ้าน',
      translated: 'Can I join online? I work from home that day.',
    },
  ],
  'Sketching for people who cannot draw': [
    {
      by: malee,
      after: 190,
      text: 'ตอนนี้วาดแผนงานให้ทีมดูได้แล้ว ขอบคุณมากค่ะ',
      translated: 'Now I can draw our plan for the team. Thank you so much!',
      likes: [daniel, siriporn],
      coins: 1,
    },
    {
      by: emma,
      after: 191,
      text: 'My stick figures have hands now.',
      translated: 'ตอนนี้คนก้างของฉันมีมือแล้ว',
      likes: [daniel, ploy],
    },
  ],
  หายใจให้ช้าลงก่อนเริ่มงาน: [
    {
      by: arthit,
      after: 2,
      text: 'ต้องเอาเสื่อมาด้วยไหมครับ',
      translated: 'Do we need to bring a mat?',
      replies: [{ by: malee, after: 2.4, text: 'แค่เก้าอี้ก็พอค่ะ', translated: 'A chair is enough.', likes: [arthit] }],
    },
  ],
  Design: [
    {
      by: daniel,
      after: 300,
      text: 'Who would like to show how they choose colours?',
      translated: 'ใครอยากมาเล่าวิธีเลือกสีบ้าง',
      likes: [emma, aiman],
      replies: [{ by: aiman, after: 302, text: 'Me! Next month?', translated: 'ผมเอง เดือนหน้าดีไหม' }],
    },
  ],
  Calm: [
    {
      by: siriporn,
      after: 410,
      text: 'แนะนำให้ลองปิดการแจ้งเตือนช่วงพักเที่ยงดูค่ะ',
      translated: 'Try switching your notifications off over lunch.',
      likes: [malee, emma],
    },
  ],
};
