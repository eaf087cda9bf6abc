import { aiman, emma, ploy } from '../demoEmails';

/**
 * Answers to daily questions in Daniel's team, newest first, with his replies. Answers of the same day need the same
 * question, because all users get the same ones.
 */
export interface WrittenAnswer {
  author: string;
  daysAgo: number;
  question: string;
  answer: string;
  /** Translation: Thai for English texts, English for others. */
  translated: string;
  rating: number;
  effort: number;
  anonymous?: boolean;
  reply?: string;
  replyTranslated?: string;
}

export const writtenAnswers: WrittenAnswer[] = [
  {
    author: emma,
    daysAgo: 1,
    question: 'wellness-routine',
    answer:
      'I block half an hour after lunch for a walk by the canal. On busy days I protect it by putting it in my calendar as a meeting with myself, and so far nobody has dared to book over it.',
    translated:
      'บล็อกเวลาครึ่งชั่วโมงหลังอาหารกลางวันไว้เดินริมคลอง วันไหนยุ่งก็ใส่ไว้ในปฏิทินเหมือนเป็นการประชุมกับตัวเอง จนถึงตอนนี้ยังไม่มีใครกล้าจองทับเลย',
    rating: 4,
    effort: 96,
  },
  {
    author: ploy,
    daysAgo: 2,
    question: 'recognition-hero',
    answer: 'พี่เอ็มม่าช่วยดูไฟล์งานให้ก่อนส่งลูกค้า เพราะรู้ว่าช่วงนี้งานล้นมือ แค่นี้ก็ทำให้กลับบ้านทันกินข้าวกับแม่แล้ว อยากขอบคุณมากๆ',
    translated:
      'Emma checked my files before they went to the customer, because she knew how full my hands were. Thanks to her I was home in time for dinner with my mother. I am so grateful.',
    rating: 4.5,
    effort: 100,
  },
  {
    author: emma,
    daysAgo: 3,
    question: 'satisfaction-rootCause',
    answer:
      'Our handovers keep going wrong because every team keeps its own list. I think the real cause is that nobody owns the moment between two teams, so things fall into the gap.',
    translated:
      'การส่งต่องานของเราผิดพลาดอยู่เรื่อยเพราะแต่ละทีมมีรายการของตัวเอง คิดว่าต้นเหตุจริงๆ คือไม่มีใครดูแลช่วงรอยต่อระหว่างสองทีม งานเลยตกหล่นหายไป',
    rating: 4.5,
    effort: 100,
    reply:
      'That is a sharp way to put it: nobody owns the gap. Could you and Ploy sketch how one shared list would look? I will bring it to the leads on Thursday.',
    replyTranslated:
      'พูดได้ตรงจุดมาก ไม่มีใครดูแลช่องว่างตรงนั้นจริงๆ เอ็มม่ากับพลอยช่วยร่างหน้าตาของรายการเดียวที่ใช้ร่วมกันได้ไหม เดี๋ยววันพฤหัสจะเอาไปคุยกับหัวหน้าทีมอื่นๆ',
  },
  {
    author: aiman,
    daysAgo: 4,
    question: 'personal-growth-skill',
    answer:
      'Saya ingin mahir dalam reka bentuk animasi. Langkah pertama saya ialah kursus dalam talian setiap petang Rabu, dan saya sudah mula dengan projek kecil untuk halaman utama.',
    translated:
      'I would like to be good at motion design. My first step is an online course every Wednesday evening, and I have started a small project for our home page.',
    rating: 4,
    effort: 92,
  },
  {
    author: ploy,
    daysAgo: 5,
    question: 'happiness-better',
    answer: 'อยากให้ประชุมเช้าสั้นลงเหลือสิบห้านาที จะได้มีเวลาทำงานที่ต้องใช้สมาธิก่อนเที่ยง',
    translated:
      'I would like our morning meeting to be cut to fifteen minutes. That would leave time for focused work before noon.',
    rating: 3.5,
    effort: 78,
    reply: 'เห็นด้วยเลย ลองสิบห้านาทีกันตั้งแต่วันจันทร์นี้ แล้วมาดูกันว่าได้ผลไหม',
    replyTranslated: 'I agree. Let us try fifteen minutes from Monday, and see how it works.',
  },
  {
    author: emma,
    daysAgo: 6,
    question: 'relationship-with-colleagues-newcomer',
    answer:
      'I would give them a buddy from another team, a list of names with faces, and one small task they can finish on the first day. It helped me when I started.',
    translated: 'จะจับคู่กับบัดดี้จากทีมอื่น มีรายชื่อพร้อมรูปหน้า และมีงานเล็กๆ หนึ่งชิ้นที่ทำเสร็จได้ในวันแรก ตอนเริ่มงานใหม่ๆ วิธีนี้ช่วยเราได้มาก',
    rating: 4,
    effort: 90,
    reply: 'I love the small task on day one. Noah starts soon. Would you be his buddy?',
    replyTranslated: 'ชอบไอเดียงานเล็กๆ ในวันแรกมาก โนอาห์ใกล้จะเริ่มงานแล้ว มาเป็นบัดดี้ให้เขาไหม',
  },
  {
    author: aiman,
    daysAgo: 8,
    question: 'feedback-process',
    answer:
      'The review rounds take three days, because we wait for everybody. We could try one named reviewer for each design and trust that person.',
    translated: 'การรีวิวแต่ละรอบใช้เวลาสามวันเพราะต้องรอให้ครบทุกคน ลองให้แต่ละงานมีคนรีวิวหลักคนเดียวแล้วเชื่อใจคนนั้นดีไหม',
    rating: 3.5,
    effort: 84,
    anonymous: true,
  },
  {
    author: emma,
    daysAgo: 9,
    question: 'introspection-mistake',
    answer:
      'I promised a date before I had asked the engineers. Next time I will say when I can give a date instead of giving one on the spot.',
    translated: 'รับปากวันส่งงานไปก่อนที่จะได้ถามทีมวิศวกร ครั้งหน้าจะบอกว่าให้วันที่ได้เมื่อไหร่แทนที่จะตอบทันที',
    rating: 4.5,
    effort: 95,
    reply:
      'Thank you for saying it so openly. I have made the same promise more than once. Your new sentence is a good one.',
    replyTranslated: 'ขอบคุณที่เล่าอย่างเปิดใจ เราก็เคยรับปากแบบนั้นมามากกว่าหนึ่งครั้ง ประโยคใหม่ของคุณดีมากเลย',
  },
  {
    author: ploy,
    daysAgo: 12,
    question: 'ambassadorship-customer',
    answer: 'ลูกค้าหาปุ่มยกเลิกไม่เจอและเริ่มหงุดหงิด เลยโทรไปพาทำทีละขั้น ตอนจบเขาขอบคุณและบอกว่าจะแนะนำเราต่อให้เพื่อน',
    translated:
      'A customer could not find the cancel button and was getting upset, so I called and went through it step by step. In the end he thanked me and said he would recommend us to his friends.',
    rating: 4,
    effort: 97,
    reply: 'เยี่ยมมากเลย ขอเอาเรื่องนี้ไปเล่าในประชุมทีมนะ',
    replyTranslated: 'Brilliant! I would love to tell this story in the team meeting.',
  },
  {
    author: emma,
    daysAgo: 15,
    question: 'company-alignment-stop',
    answer:
      'We update the same figures in three reports every Friday. If we dropped two of them, I doubt that anybody would miss them.',
    translated: 'ทุกวันศุกร์เราอัปเดตตัวเลขชุดเดียวกันในรายงานสามฉบับ ถ้าตัดออกไปสองฉบับก็คงไม่มีใครรู้สึกว่าขาดอะไรไป',
    rating: 3.5,
    effort: 81,
    reply: "Let's find out. We'll skip two of them this week and see who notices.",
    replyTranslated: 'มาลองดูกัน สัปดาห์นี้งดสองฉบับ แล้วดูว่าใครจะสังเกตบ้าง',
  },
  {
    author: aiman,
    daysAgo: 18,
    question: 'relationship-with-colleagues-learnFrom',
    answer:
      'I learn a lot from Ploy. She draws ten small versions before she decides on one, and she shows all ten. I have started to do the same, and my first idea is hardly ever the best any more.',
    translated:
      'ได้เรียนรู้จากพลอยเยอะมาก เธอวาดแบบเล็กๆ สิบแบบก่อนจะเลือกแบบเดียว แล้วก็เอาทั้งสิบแบบมาให้ดู ตอนนี้เราก็เริ่มทำแบบนั้นบ้าง และไอเดียแรกแทบไม่เคยเป็นไอเดียที่ดีที่สุดเลย',
    rating: 4.5,
    effort: 100,
    reply:
      'Please tell her that, she will be glad to hear it. Could the two of you show us the ten versions on Friday?',
    replyTranslated: 'ไปบอกเธอเองเลยนะ เธอต้องดีใจแน่ๆ วันศุกร์นี้ช่วยกันเอาทั้งสิบแบบมาให้ทีมดูได้ไหม',
  },
  {
    author: ploy,
    daysAgo: 21,
    question: 'personal-growth-setback',
    answer: 'โปสเตอร์งานเปิดตัวพิมพ์ผิดสีทั้งล็อต แต่ทำให้ได้รู้จักช่างพิมพ์ดีๆ และตอนนี้เรามีใบเช็กสีก่อนส่งพิมพ์ทุกครั้งแล้ว',
    translated:
      'The whole batch of launch posters was printed in the wrong colour. But I got to know a very good printer, and now we check the colours on paper before every print.',
    rating: 4,
    effort: 88,
    reply: 'ขอบคุณที่เปลี่ยนเรื่องพลาดให้เป็นวิธีทำงานใหม่ ขอใบเช็กสีไว้ใช้กับทั้งทีมได้ไหม',
    replyTranslated:
      'Thank you for turning a mishap into a new way of working. May the whole team use your colour check?',
  },
  {
    author: emma,
    daysAgo: 25,
    question: 'relationship-with-managers-thankManager',
    answer:
      'You ask what I think before you say what you think. It sounds small, but it is the reason why I bring half-finished ideas to you and not only the safe ones.',
    translated:
      'คุณถามความเห็นของเราก่อนที่จะบอกความเห็นของตัวเอง ฟังดูเป็นเรื่องเล็ก แต่เพราะแบบนี้เราถึงกล้าเอาไอเดียที่ยังไม่เสร็จมาเล่า ไม่ใช่แค่ไอเดียที่ปลอดภัย',
    rating: 5,
    effort: 100,
    reply: 'That made my week. Keep bringing the half-finished ones, they are the best part of my Tuesdays.',
    replyTranslated: 'อ่านแล้วยิ้มทั้งสัปดาห์เลย เอาไอเดียที่ยังไม่เสร็จมาอีกนะ มันคือช่วงที่ดีที่สุดของวันอังคาร',
  },
  {
    author: ploy,
    daysAgo: 33,
    question: 'satisfaction-improve',
    answer: 'ห้องประชุมชั้นสี่ไม่มีปลั๊กใกล้โต๊ะ ทุกคนต้องย้ายที่นั่งตอนแบตหมด แค่ปลั๊กพ่วงยาวๆ สักสองอันก็แก้ได้แล้ว',
    translated:
      'The meeting room on the fourth floor has no socket near the table, so people change seats when their batteries run out. Two long extension cords would solve it.',
    rating: 3.5,
    effort: 80,
    reply: 'สั่งไปแล้วสองอัน พรุ่งนี้น่าจะถึง ขอบคุณที่บอกนะ',
    replyTranslated: 'I have ordered two, they should be here tomorrow. Thank you for telling me.',
  },
];
