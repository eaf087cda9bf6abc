import type { SceneProps } from '#/app/router';
import type { Wording } from '#/shared/language';
import type { PowerSkillKey } from '#/shared/powerSkills';

type Levels = SceneProps<'powerskillmain'>['level'];

/** Explains what progress in each skill means. */
export const growth: Record<PowerSkillKey, Wording> = {
  ps_empathy: [
    "You're improving your ability to understand and share the feelings of others.",
    'คุณกำลังพัฒนาความสามารถในการเข้าใจและแบ่งรับความรู้สึกของผู้อื่น',
  ],
  ps_critical_thinking: [
    "You're improving your ability to think clearly and understand logical connections between ideas.",
    'คุณกำลังพัฒนาความสามารถในการคิดอย่างชัดเจนและเข้าใจความเชื่อมโยงเชิงตรรกะระหว่างความคิดต่างๆ',
  ],
  ps_initiative_making: [
    "You're improving your ability to turn insights into action and be proactive.",
    'คุณกำลังพัฒนาความสามารถในการเปลี่ยนข้อมูลเชิงลึกเป็นการลงมือทำในเชิงรุก',
  ],
  ps_leadership: [
    "You're improving your ability to be daring, decisive, and elevate others.",
    'คุณกำลังพัฒนาความสามารถในเรื่องของความกล้า ความแน่วแน่ และช่วยให้ผู้อื่นมีขวัญกำลังใจ',
  ],
  ps_optimism: [
    "You're improving your ability to see positivity and opportunity in the face of challenges.",
    'คุณกำลังพัฒนาความสามารถในการมองเชิงบวกและโอกาสในการเผชิญหน้ากับปัญหา',
  ],
  ps_self_awareness: [
    "You're improving your ability to understand yourself and how you impact those around you.",
    'คุณกำลังพัฒนาความสามารถที่จะเข้าใจตนเองและผลกระทบที่คุณมีต่อคนรอบๆ ตัว',
  ],
};

/** The number on the medal of a level that begins at `point` points. */
export function badgeOf(point: number): { number: number; unit: '' | 'k' } {
  if (point >= 1000) return { number: point / 1000, unit: 'k' };
  return { number: point < 500 ? 250 : 500, unit: '' };
}

/** Points at which the next level begins. Undefined after the highest one. */
export const nextMilestone = (levels: Levels, level: number | string): number | undefined =>
  levels[`level_${Number(level) + 1}`]?.point;
