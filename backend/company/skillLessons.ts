import { escapeHtml } from '../html';

export interface Lesson {
  title: string;
  /** The lesson itself. */
  body: string;
  /** Something to do on the same day. */
  nudge: string;
}

type Write = (skill: string) => Lesson[];

const MAX_NAME_LENGTH = 32;

/** Users also enter whole sentences as a skill. Those don't fit into the lessons' texts. */
const isName = (skill: string): boolean => skill.length <= MAX_NAME_LENGTH && !/[.!?,;:]/.test(skill);

const lessons: { en: Write; [language: string]: Write | undefined } = {
  en: (skill) => [
    {
      title: 'Decide what better looks like',
      body: `“Get better at it” is hard to follow. A goal that you could check on Friday pulls you along: something you will do, not something you will be.`,
      nudge: `Write down one thing about ${skill} that is hard for you now and should be easy in two weeks.`,
    },
    {
      title: 'Watch somebody who does it well',
      body: `Results hide the work behind them. Look at what people who are good at ${skill} do before and after: how they prepare, what they leave out, what they check twice.`,
      nudge: 'Ask one of them: “What do you pay attention to that I might not see?”',
    },
    {
      title: 'Practice the smallest part',
      body: `Nobody practices all of ${skill} at once. Find the one step that slows you down most and repeat only that, slowly enough to get it right.`,
      nudge: 'Put ten minutes for it into your calendar, just before you need it.',
    },
    {
      title: 'Ask for one piece of advice',
      body: '“How was I?” brings a polite answer. “What is one thing I should do differently next time?” brings an answer that you can use.',
      nudge: `Put that question to somebody who sees how you do with ${skill}. Listen, say thank you, and try it once.`,
    },
    {
      title: 'Make it a habit',
      body: `Look at the goal you wrote down at the start: what is easier now? It will stay with you if it hangs on something that you do every week anyway.`,
      nudge: 'Finish this sentence and keep it in sight: “Every time I …, I will practice for five minutes.”',
    },
  ],
  th: (skill) => [
    {
      title: 'กำหนดว่า “ดีขึ้น” คืออะไร',
      body: 'คำว่า “ต้องเก่งขึ้น” ทำตามได้ยาก เป้าหมายที่ดีคือสิ่งที่คุณจะลงมือทำ และตรวจสอบได้ภายในวันศุกร์ว่าทำได้แล้วหรือยัง',
      nudge: `เขียนเรื่องหนึ่งเกี่ยวกับ ${skill} ที่ตอนนี้ยังยาก และอยากให้ง่ายขึ้นภายในสองสัปดาห์`,
    },
    {
      title: 'สังเกตคนที่ทำได้ดี',
      body: `ผลงานที่ดีมักซ่อนการเตรียมตัวไว้ ลองดูว่าคนที่เก่งเรื่อง ${skill} ทำอะไรก่อนและหลัง เขาเตรียมตัวอย่างไร ตัดอะไรออก และตรวจซ้ำตรงไหน`,
      nudge: 'ลองถามเขาว่า “คุณใส่ใจเรื่องอะไรที่ฉันอาจมองไม่เห็น”',
    },
    {
      title: 'ฝึกทีละส่วนเล็กๆ',
      body: `ไม่มีใครฝึก ${skill} ได้ครบทุกด้านในครั้งเดียว เลือกขั้นตอนที่ติดขัดที่สุด แล้วฝึกซ้ำเฉพาะส่วนนั้น ช้าๆ จนทำได้ถูกต้อง`,
      nudge: 'จองเวลาในปฏิทินไว้สิบนาที ก่อนถึงงานที่ต้องใช้ทักษะนี้',
    },
    {
      title: 'ขอคำแนะนำหนึ่งข้อ',
      body: 'ถามว่า “ฉันทำเป็นอย่างไรบ้าง” มักได้คำตอบตามมารยาท แต่ถ้าถามว่า “ครั้งหน้าฉันควรเปลี่ยนอะไรหนึ่งอย่าง” จะได้คำตอบที่นำไปใช้ได้จริง',
      nudge: `ถามคำถามนี้กับคนที่เห็นคุณใช้ ${skill} ตั้งใจฟัง ขอบคุณ แล้วลองทำตามดูสักครั้ง`,
    },
    {
      title: 'ทำให้เป็นนิสัย',
      body: `กลับไปดูเป้าหมายที่เขียนไว้ตอนเริ่มต้น ตอนนี้อะไรง่ายขึ้นแล้วบ้าง สิ่งนั้นจะอยู่กับคุณไปนานๆ ถ้าผูกไว้กับสิ่งที่คุณทำอยู่แล้วทุกสัปดาห์`,
      nudge: 'เติมประโยคนี้ให้จบแล้ววางไว้ในที่ที่มองเห็น “ทุกครั้งที่ฉัน… ฉันจะฝึกห้านาที”',
    },
  ],
};

/** Five short lessons that fit any skill, in the user's language. */
export function lessonsFor(skill: string, language: string): Lesson[] {
  const write = lessons[language] ?? lessons.en;
  // The app renders lessons as HTML, and the user has typed the skill.
  return write(isName(skill) ? `“${escapeHtml(skill)}”` : write === lessons.th ? 'ทักษะนี้' : 'this skill');
}
