import type { Wording } from '#/shared/language';

interface Letter {
  title: Wording;
  headline: Wording;
  signature: Wording;
}

const newcomers: Letter = {
  title: ['Congratulations!', 'ยินดีด้วย!'],
  headline: [
    'You’ve been accepted to the prestigious Brevola University',
    'คุณได้รับโอกาสเข้าศึกษา Brevola University อันทรงเกียรติ',
  ],
  signature: ['Dean of Admissions', 'คณบดี Brevola University'],
};

const others: Letter = {
  title: ['Welcome back!', 'ขอต้อนรับอีกครั้ง!'],
  headline: [
    'You’re entering a new term at the prestigious Brevola University',
    'คุณกำลังเริ่มเปิดเทอมใหม่ไปกับ Brevola University',
  ],
  signature: ['Dean of Happiness and Growth', 'คณบดีแห่งความสุขและการเติบโต'],
};

export const letterFor = (isNew: boolean): Letter => (isNew ? newcomers : others);

/** Paragraphs between the headline and the signature, the same for all users. */
export const letterBody: readonly Wording[] = [
  [
    'Welcome! The best of Brevola roam the halls of this learning emporium.',
    'ยินดีต้อนรับ! และขอเชิญท่านเดินชมแคมปัสแห่งการเรียนรู้นี้ไปกับเรา',
  ],
  ['Here are things you can do here:', 'สิ่งที่คุณสามารถทำได้ที่นี่:'],
  ['🎓 Follow topics around learning and activities', '🎓 กดติดตามหัวข้อและกิจกรรมต่างๆ ที่สนใจ'],
  ['🎓 Sign up for sessions', '🎓 ลงทะเบียนเพื่อเข้าร่วม session'],
  ['🎓 Create sessions and earn coins!', '🎓 สร้าง session ใหม่ๆ เพื่อรับเหรียญ'],
  ['May you learn and grow in all the ways you desire.', 'ขอให้คุณได้เรียนรู้และเติบโตอย่างที่ใจมุ่งหวัง'],
  ['Sincerely,', 'ขอแสดงความนับถือ'],
];
