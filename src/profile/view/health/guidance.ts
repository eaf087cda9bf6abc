import type { Wording } from '#/shared/language';

/** Tips by measure: "G" for a green one, "-" for one that still needs work. In the order of `getTextGuidance`. */
const sentences: Readonly<Record<string, Wording>> = {
  GGGG: ["Awesome work! You're hitting all your marks. Keep it up!", 'ทำได้ยอดเยี่ยม! คุณทำได้ตามเป้าทั้งหมด ทำต่อไปนะ!'],
  '-GGG': ["Just a few more check-ins needed. You've got this!", 'อีกไม่กี่เรื่องก็จะทำได้ตามเป้าแล้วนะ คุณทำได้ เชื่อเรา!'],
  'G-GG': ["A little more shout-outs to peers, and you're there!", 'ชื่นชมเพื่อนร่วมงานเพิ่มอีกสักนิด เป้าของคุณก็จะสำเร็จแล้วล่ะ!'],
  'GG-G': ['Share your thoughts in a few more feedbacks to level up.', 'แชร์ความคิดของคุณผ่านการให้ฟีดแบ็กเพิ่มขึ้นเพื่อขยับเลเวล'],
  'GGG-': ['Quick replies to a few more feedbacks will do the trick!', 'ตอบกลับฟีดแบ็กเพิ่มอีกสักหน่อยก็เป็นอันเสร็จเรียบร้อย!'],
  '--GG': [
    'Check in daily and give a couple more cheers to level up.',
    'ตอบคำถามทุกวันและส่งคำชมเป็นกำลังใจให้เพื่อนร่วมงานเพื่อเก็บเลเวล',
  ],
  '-G-G': ['Join daily check-ins and give your feedback to climb higher.', 'ตอบคำถามทุกวันและให้ฟีดแบ็กเพื่อไต่เลเวลให้สูงขึ้น'],
  '-GG-': ['Get all your check-ins and replies in to boost your rank.', 'เข้ามาเช็กอินและตอบกลับฟีดแบ็กเพื่อบูสต์อันดับของคุณ'],
  'G--G': ['Recognize teammates and share feedback to get to the next level.', 'ชื่นชมเพื่อนร่วมงานและแชร์ฟีดแบ็กเพื่อเลื่อนเลเวล'],
  'G-G-': [
    'Give kudos to teammates and stay on top of replies to jump up a rank.',
    'ชื่นชมเพื่อนร่วมทีมและตอบกลับข้อความอย่างรวดเร็วเพื่อไต่อันดับ',
  ],
  'GG--': [
    'Your insights and fast replies are the ticket to the next level.',
    'เพิ่มเลเวลของคุณโดยการให้ข้อมูลอินไซต์และการตอบที่รวดเร็ว',
  ],
  '---G': [
    'Jump in daily, cheer on your team, and share your ideas to move up.',
    'ตะลุยคำถาม ส่งพลังให้ทีม และแชร์ไอเดียเพื่อไต่อันดับ',
  ],
  '--G-': [
    "A few more check-ins, kudos, and quick replies, and you're golden.",
    'เส้นชัยข้างหน้าอีกเพียงไม่กี่เช็กอิน+ให้คำชม และตอบกลับข้อความเพื่อนร่วมงาน',
  ],
  '-G--': [
    'Daily presence, valuable feedback, and quick responses will level you up.',
    'การปรากฏตัวทุกวัน, ฟีดแบ็กที่มีค่า, และการตอบกลับอย่างรวดเร็วจะช่วยให้คุณเลื่อนเลเวล',
  ],
  'G---': [
    'A bit more recognition, some feedback, and timely replies will push you ahead.',
    'การชื่นชมเพิ่มอีกเล็กน้อย, ฟีดแบ็กบางส่วน, และการตอบกลับตรงเวลา จะช่วยให้คุณก้าวไปข้างหน้า',
  ],
  '----': [
    'Start engaging daily, cheer on others, share feedback, and reply promptly to skyrocket your rank!',
    'เริ่มมีส่วนร่วมทุกวัน, ให้กำลังใจผู้อื่น, แชร์ฟีดแบ็ก, และตอบกลับอย่างรวดเร็วเพื่อให้อันดับของคุณพุ่งสูงขึ้น!',
  ],
};

/**
 * Returns a tip for the colours of check-ins, recognition and open feedback, and for managers also of the reply rate.
 */
export function getTextGuidance(...colors: readonly unknown[]): Wording {
  const met = colors.map((color) => (color === 'green' ? 'G' : '-')).join('');
  const key = met === '---' ? '----' : met.padEnd(4, 'G');
  return sentences[key] ?? ['', ''];
}
