import type { Wording } from '#/shared/language';

export interface Levels {
  goal: number;
  culture: number;
}

export const levelsOf = ({ goal, culture }: Record<keyof Levels, { level: number }>): Levels => ({
  goal: goal.level,
  culture: culture.level,
});

/** Levels that both ratings need for a gem, and for two. */
const EARNS = 3;
const HIGHEST = 4;

export function gemsFor({ goal, culture }: Levels): 0 | 1 | 2 {
  const lower = Math.min(goal, culture);
  if (lower === HIGHEST) return 2;
  return lower >= EARNS ? 1 : 0;
}

/** Explains the number of gems. In English the name is between the two parts, in Thai it replaces "%". */
interface Reason {
  before: string;
  after: string;
  thai: string;
}

const noGem = ' doesn’t earn a gem, but you’re helping them get there!';

export function reasonFor(levels: Levels): Reason {
  const gems = gemsFor(levels);
  if (gems === 2)
    return {
      before: 'Based on having exceeded goals and significantly contributing to our culture, ',
      after: ' earns 2 gems.',
      thai: '% ได้รับ 2 เพชร จากการทำงานได้เกินกว่าเป้าหมายและมีส่วนร่วมอย่างมีนัยสำคัญต่อวัฒนธรรมองค์กรของเรา',
    };
  if (gems === 1)
    return {
      before: 'Based on having met goals and consistently contributing to our culture, ',
      after: ' earns 1 gem.',
      thai: '% ได้รับ 1 เพชร จากการทำงานได้ตามเป้าหมายและมีส่วนร่วมอย่างสม่ำเสมอต่อวัฒนธรรมองค์กรของเรา',
    };
  if (levels.goal >= EARNS)
    return {
      before: 'Based on having met goals but not consistently contributing to our culture, ',
      after: noGem,
      thai: 'จากการทำงานได้ตามเป้าหมาย แต่ขาดการมีส่วนร่วมต่อวัฒนธรรมองค์กรของเราอย่างสม่ำเสมอ % ไม่ได้รับเพชรในครั้งนี้ แต่คุณกำลังช่วยให้พวกเขาไปถึงเพชรในครั้งต่อไป',
    };
  if (levels.culture >= EARNS)
    return {
      before: 'Based on contributing to our culture but not having met goals, ',
      after: noGem,
      thai: 'จากการมีส่วนร่วมต่อวัฒนธรรมองค์กรของเราอย่างสม่ำเสมอ แต่ทำงานไม่ได้ตามเป้าหมาย % ไม่ได้รับเพชรในครั้งนี้ แต่คุณกำลังช่วยให้พวกเขาไปถึงเพชรในครั้งต่อไป',
    };
  return {
    before: 'Based on not having met goals and not consistently contributing to our culture, ',
    after: noGem,
    thai: 'จากการทำงานไม่ได้ตามเป้าหมาย และขาดการมีส่วนร่วมต่อวัฒนธรรมองค์กรของเราอย่างสม่ำเสมอ % ไม่ได้รับเพชรในครั้งนี้ แต่คุณกำลังช่วยให้พวกเขาไปถึงเพชรในครั้งต่อไป',
  };
}

/** The send button, by the number of gems. */
export const sendLabels: Record<0 | 1 | 2, Wording> = {
  0: ['SEND REVIEW', 'ส่งรีวิว'],
  1: ['SEND REVIEW & GEM', 'ส่งรีวิวและเพชร'],
  2: ['SEND REVIEW & GEMS', 'ส่งรีวิวและเพชร'],
};
