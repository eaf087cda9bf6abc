import {
  aiman,
  arthit,
  chloe,
  daniel,
  emma,
  farah,
  grace,
  hafiz,
  helena,
  james,
  kanya,
  malee,
  nattapong,
  oliver,
  ploy,
  siriporn,
  tom,
} from '../demoEmails';

export interface SeedComment {
  by: string;
  /** Hours since the post. */
  after: number;
  text: string;
  translated?: string;
  likes?: readonly string[];
  coins?: number;
  /** Index of the earlier reply that this one answers. */
  answers?: number;
  replies?: readonly SeedComment[];
}

/** Seeded comments, by the name of the post, session or topic. */
export const commentThreads: Readonly<Record<string, readonly SeedComment[]>> = {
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
          translated: 'ผมคงคิดถึงคุกกี้',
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
  'Our new colleague needs a name': [
    {
      by: tom,
      after: 0.5,
      text: 'Robert Plant. This is not a question.',
      translated: 'โรเบิร์ต แพลนต์ ไม่ต้องถามแล้ว',
      likes: [chloe, oliver, hafiz],
      replies: [
        {
          by: emma,
          after: 0.8,
          text: 'He would need longer hair for that.',
          translated: 'ถ้าอย่างนั้นต้องผมยาวกว่านี้นะ',
          likes: [tom, aiman],
        },
      ],
    },
    {
      by: malee,
      after: 3,
      text: 'ตั้งชื่ออะไรก็ได้ แต่ขอคนรดน้ำวันหยุดด้วยค่ะ',
      translated: 'Any name will do, as long as somebody waters it on holidays.',
      likes: [ploy, siriporn],
      coins: 1,
    },
  ],
  'Cake in the kitchen!': [
    {
      by: nattapong,
      after: 0.1,
      text: 'วิศวกรรมยืนยันว่าเค้กมีจริง และเพิ่งหมดไป',
      translated: 'Engineering can confirm that there was cake. There is none any more.',
      likes: [farah, ploy, emma, chloe],
    },
    {
      by: james,
      after: 6,
      text: 'It is morning in New York. I have read about this cake. That is all I will ever have of it.',
      translated: 'ที่นิวยอร์กเพิ่งเช้า ผมได้แค่อ่านเรื่องเค้กก้อนนี้ และคงได้เท่านี้',
      likes: [farah, helena],
      replies: [
        {
          by: farah,
          after: 7,
          text: 'I will send you the recipe and my condolences.',
          translated: 'เดี๋ยวส่งสูตรไปให้ พร้อมคำแสดงความเสียใจ',
          likes: [james],
        },
      ],
    },
  ],
  'Take a book, bring a book': [
    {
      by: daniel,
      after: 1,
      text: 'I have brought one about saying no. Nobody may borrow it.',
      translated: 'ผมเอาหนังสือเรื่องการปฏิเสธมา แต่ไม่ให้ยืมนะ',
      likes: [emma, aiman, grace],
    },
    {
      by: ploy,
      after: 2,
      text: 'เล่มที่ฉันวางไว้อ่านจบในสองคืน ใครอ่านต่อมาคุยกันนะคะ',
      translated: 'I finished mine in two nights. Whoever reads it next: let us talk about it.',
      likes: [emma, malee],
    },
  ],
  ใครลืมร่มไว้ที่ล็อบบี้คะ: [
    {
      by: siriporn,
      after: 0.7,
      text: 'ไม่ใช่ของฉัน แต่ถ้าไม่มีใครรับ ฉันรับเลี้ยงเองค่ะ',
      translated: 'Not mine. But if nobody comes for it, I will adopt it.',
      likes: [malee, ploy],
    },
    {
      by: arthit,
      after: 1.4,
      text: 'ของผมเองครับ ขอบคุณที่ดูแลมันอย่างดี',
      translated: 'It is mine. Thank you for looking after it so well.',
      likes: [malee, siriporn, nattapong],
    },
  ],
  'Football on Thursday, all levels welcome': [
    {
      by: emma,
      after: 1,
      text: 'What is the level below “all levels”? I am asking for myself.',
      translated: 'มีระดับที่ต่ำกว่า “ทุกระดับ” ไหม ถามให้ตัวเอง',
      likes: [arthit, oliver],
      replies: [
        {
          by: arthit,
          after: 1.5,
          text: 'ตำแหน่งผู้รักษาประตูครับ ยืนเฉย ๆ ก็ได้',
          translated: 'Goalkeeper. You may simply stand there.',
          likes: [emma],
        },
      ],
    },
  ],
  'You are invited: the summer party': [
    {
      by: oliver,
      after: 2,
      text: 'Who has told the boss that we can hear the drums from the third floor?',
      translated: 'ใครบอกหัวหน้าหรือยังว่าเสียงกลองดังถึงชั้นสาม',
      likes: [chloe, emma, tom, kanya],
      replies: [
        {
          by: helena,
          after: 3,
          text: 'I practise so that you have something to forgive me.',
          translated: 'ที่ซ้อมก็เพื่อให้พวกคุณมีเรื่องให้อภัยฉัน',
          likes: [oliver, grace],
        },
      ],
    },
    {
      by: malee,
      after: 4,
      text: 'พาเด็ก ๆ มาได้กี่คนคะ ที่บ้านมีสาม',
      translated: 'How many children may come along? We have three.',
      replies: [
        {
          by: grace,
          after: 4.5,
          text: 'All three. There is a table that is lower than the others.',
          translated: 'มาได้ทั้งสามคนเลย มีโต๊ะที่เตี้ยกว่าโต๊ะอื่นเตรียมไว้แล้ว',
          likes: [malee],
        },
      ],
    },
  ],
  'Friday is dog day': [
    {
      by: kanya,
      after: 1,
      text: 'หมาของฉันขี้อาย ขอเริ่มจากครึ่งวันก่อนนะคะ',
      translated: 'My dog is shy. May we begin with half a day?',
      likes: [james, ploy],
    },
    {
      by: chloe,
      after: 2,
      text: 'And the office cat? Somebody should prepare him.',
      translated: 'แล้วแมวของออฟฟิศล่ะ ต้องมีใครสักคนเตรียมใจให้มัน',
      likes: [james, emma, aiman],
    },
  ],
  'How early do we show unfinished work?': [
    {
      by: ploy,
      after: 1,
      text: 'ถ้ามีมุมที่เขียนว่า “ยังไม่เสร็จ” ฉันจะกล้าแปะเร็วขึ้นค่ะ',
      translated: 'If there were a wall that says “not finished”, I would put things up sooner.',
      likes: [daniel, emma],
      coins: 1,
    },
    {
      by: aiman,
      after: 1.6,
      text: 'Ten minutes each morning, no slides, one question.',
      translated: 'เช้าละสิบนาที ไม่มีสไลด์ ถามได้หนึ่งข้อ',
      likes: [daniel],
    },
  ],
  'What I have learned from your answers': [
    {
      by: chloe,
      after: 2,
      text: 'The coffee alone was worth three months of honesty.',
      translated: 'แค่กาแฟก็คุ้มกับความจริงใจสามเดือนแล้ว',
      likes: [helena, tom, hafiz, emma],
    },
  ],
};
