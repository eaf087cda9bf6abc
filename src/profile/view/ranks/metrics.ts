import type { PictureSource } from '#/shared/common/pictureSource';
import { type PowerSkillKey, powerSkills } from '#/shared/powerSkills';
import { numberOr } from '#/shared/records/numberOr';
import type { UserRecord } from '#/shared/records/userRecord';

export interface Metric {
  /** Field of the user's record, or key of a power skill. */
  id: string;
  name: string;
  thai: string;
  color: string;
  icon: PictureSource;
  describe: readonly [english: string, thai: string];
}

const skills: readonly (readonly [id: PowerSkillKey, ...describe: Metric['describe']])[] = [
  [
    'ps_empathy',
    'Empathy the ability to understand, share the feelings of another, and see things from their point of view',
    'Empathy เป็นความสามารถในการเข้าใจและร่วมแบ่งปันความรู้สึกของผู้อื่น โดยเห็นในมุมมองและจุดยืนของผู้อื่น',
  ],
  [
    'ps_self_awareness',
    'Self-awareness is the ability to see yourself clearly and objectively through reflection and introspection',
    'Self-awareness คือความสามารถในการมองเห็นตัวเอง สะท้อนตัวตน และมุมมองได้อย่างชัดเจน อย่างไม่มีอคติ',
  ],
  [
    'ps_critical_thinking',
    'Critical thinking is thinking about things in certain ways to arrive at the best possible solution',
    'Critical thinking คือการคิดเกี่ยวกับสิ่งต่างๆ จนมั่นใจ เพื่อให้ได้ผลลัพธ์หรือวิธีแก้ไขที่ดีที่สุดเท่าที่จะสามารถเป็นได้',
  ],
  [
    'ps_leadership',
    'Leadership is a process of influence to maximize the efforts of others towards the achievement of a goal',
    'Leadership เป็นกระบวนการในการใช้อิทธิพล เพื่อเพิ่มขีดความพยายามของคนอื่นๆ ให้บรรลุเป้าหมายสูงสุด',
  ],
  [
    'ps_initiative_making',
    'Initiative-making is doing things by finding out what you need to know and acting instead of reacting',
    'Initiative-making คือการทำสิ่งต่างๆ โดยพยายามมองหาว่าอะไรที่เราควรต้องรู้และลงมือทำแทนการเอาแต่บ่นหรือต่อต้านไม่อยากทำ',
  ],
  [
    'ps_optimism',
    'Optimism is a form of positive thinking, a belief that you are responsible for your own happiness and hopeful outcomes',
    'Optimism หรือการมองโลกในแง่ดี เป็นรูปแบบหนึ่งของการคิดบวก และเชื่อว่าเราคือผู้รับผิดชอบความสุขของตัวเราเอง',
  ],
];

/** The metrics of the leaderboards. */
export const metrics: readonly Metric[] = [
  {
    id: 'streak_count',
    name: 'Daily Streak',
    thai: 'ล็อกอินต่อเนื่อง',
    color: '#FF6F91',
    icon: require('#/images/profile/metric_streak.png'),
    describe: [
      'Daily streak is the number of days in a row questions have been answered!',
      'Daily streak คือจำนวนวันต่อเนื่อง ที่คุณเข้ามาตอบคำถามกับเรา!',
    ],
  },
  {
    id: 'super_feedback_count',
    name: 'Super Feedback',
    thai: 'สุดยอดฟีดแบ็ก',
    color: '#00ACC1',
    icon: require('#/images/profile/metric_feedback.png'),
    describe: [
      'Super Feedback is high quality feedback that you share when answering open-ended questions',
      'Super Feedback คือฟีดแบ็กคุณภาพสูง ที่คุณแชร์ในการตอบคำถามปลายเปิดต่างๆ',
    ],
  },
  {
    id: 'recog_count',
    name: 'Super Recog.',
    thai: 'สุดยอดของการชื่นชม',
    color: '#66BB6A',
    icon: require('#/images/profile/metric_recognition.png'),
    describe: [
      'Super Recognition is high-quality recognition you share when giving coins to your peers',
      'Super Recognition คือการให้การชื่นชมและยอมรับเวลาส่งเหรียญให้แก่เพื่อนร่วมงานที่มีคุณภาพสูง',
    ],
  },
  ...skills.map(([id, ...describe]): Metric => {
    const { name, thai, colour: color, icon } = powerSkills[id];
    return { id, name, thai, color, icon, describe };
  }),
];

export const metricOf = (id: string): Metric | undefined => metrics.find((metric) => metric.id === id);

export type Period = 'month' | 'all';

/** Checks for a number first: it's the usual case, and this runs for thousands of users. */
const figure = (value: unknown): number => (typeof value === 'number' ? value : value ? numberOr(0, value) : 0);

/** Returns a function that reads a metric from a user's record, 0 if it's missing. */
export function figureOf(id: string, period: Period): (user: UserRecord) => number {
  if (!id.startsWith('ps_')) {
    const field = period === 'month' ? `${id}_month` : id;
    return (user) => figure(user[field as keyof UserRecord]);
  }
  return period === 'month'
    ? (user) => figure(user.power_tag_month?.[id])
    : (user) => figure(user.power_tag?.[id]?.point);
}
