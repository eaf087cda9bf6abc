import { aiman, arthit, chloe, daniel, emma, grace, malee, oliver, ploy } from '../cast';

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

/** What colleagues said below posts of the town hall, by the title of the post. */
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
};
