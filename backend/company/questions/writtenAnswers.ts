/** What Daniel's team wrote to him lately, the latest first, and what he answered. */
export interface Written {
  author: string;
  daysAgo: number;
  question: string;
  answer: string;
  rating: number;
  effort: number;
  anonymous?: boolean;
  reply?: string;
}

const emma = 'employee@demo.test';
const ploy = 'thai@demo.test';
const aiman = 'aiman.zulkarnain@demo.test';

export const written: Written[] = [
  {
    author: emma,
    daysAgo: 1,
    question: 'wellness-routine',
    answer:
      'I block half an hour after lunch for a walk by the canal. On busy days I protect it by putting it in my calendar as a meeting with myself, and so far nobody has dared to book over it.',
    rating: 4,
    effort: 96,
  },
  {
    author: ploy,
    daysAgo: 1,
    question: 'recognition-hero',
    answer: 'พี่เอ็มม่าช่วยดูไฟล์งานให้ก่อนส่งลูกค้า เพราะรู้ว่าช่วงนี้งานล้นมือ แค่นี้ก็ทำให้กลับบ้านทันกินข้าวกับแม่แล้ว อยากขอบคุณมากๆ',
    rating: 4.5,
    effort: 100,
  },
  {
    author: emma,
    daysAgo: 3,
    question: 'satisfaction-rootCause',
    answer:
      'Our handovers keep going wrong because every team keeps its own list. I think the real cause is that nobody owns the moment between two teams, so things fall into the gap.',
    rating: 4.5,
    effort: 100,
    reply:
      'That is a sharp way to put it: nobody owns the gap. Could you and Ploy sketch how one shared list would look? I will bring it to the leads on Thursday.',
  },
  {
    author: aiman,
    daysAgo: 3,
    question: 'personal-growth-skill',
    answer:
      'Saya ingin mahir dalam reka bentuk animasi. Langkah pertama saya ialah kursus dalam talian setiap petang Rabu, dan saya sudah mula dengan projek kecil untuk halaman utama.',
    rating: 4,
    effort: 92,
  },
  {
    author: ploy,
    daysAgo: 5,
    question: 'happiness-better',
    answer: 'อยากให้ประชุมเช้าสั้นลงเหลือสิบห้านาที จะได้มีเวลาทำงานที่ต้องใช้สมาธิก่อนเที่ยง',
    rating: 3.5,
    effort: 78,
    reply: 'เห็นด้วยเลย ลองสิบห้านาทีกันตั้งแต่วันจันทร์นี้ แล้วมาดูกันว่าได้ผลไหม',
  },
  {
    author: emma,
    daysAgo: 6,
    question: 'relationship-with-colleagues-newcomer',
    answer:
      'I would give them a buddy from another team, a list of names with faces, and one small task they can finish on the first day. It helped me when I started.',
    rating: 4,
    effort: 90,
    reply: 'I love the small task on day one. Noah starts soon. Would you be his buddy?',
  },
  {
    author: aiman,
    daysAgo: 8,
    question: 'feedback-process',
    answer:
      'The review rounds take three days, because we wait for everybody. We could try one named reviewer for each design and trust that person.',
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
    rating: 4.5,
    effort: 95,
    reply:
      'Thank you for saying it so openly. I have made the same promise more than once. Your new sentence is a good one.',
  },
  {
    author: ploy,
    daysAgo: 12,
    question: 'ambassadorship-customer',
    answer: 'ลูกค้าหาปุ่มยกเลิกไม่เจอและเริ่มหงุดหงิด เลยโทรไปพาทำทีละขั้น ตอนจบเขาขอบคุณและบอกว่าจะแนะนำเราต่อให้เพื่อน',
    rating: 4,
    effort: 97,
    reply: 'เยี่ยมมากเลย ขอเอาเรื่องนี้ไปเล่าในประชุมทีมนะ',
  },
  {
    author: emma,
    daysAgo: 15,
    question: 'company-alignment-stop',
    answer:
      'We update the same figures in three reports every Friday. If we dropped two of them, I doubt that anybody would miss them.',
    rating: 3.5,
    effort: 81,
    reply: "Let's find out. We'll skip two of them this week and see who notices.",
  },
];
