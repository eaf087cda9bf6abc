import type { Cloud, Fields } from './feature';
import { numberOf, timeOf } from './records';

export const TOP_LEVEL = 10;

/** Experience that leads a house from each level to the next. */
export const neededAt = (level: number): number => 100 * level;

/** What a house got its experience for. */
export interface Achievement {
  xp: number;
  /** A short label. */
  type: string;
  description_en: string;
  description_th: string;
}

/** The next level begins with what was left over; at the top the bar stays just below its end. */
function grown(level: number, xp: number): { level: number; xp: number; xp_want: number } {
  const needed = neededAt(level);
  if (xp < needed) return { level, xp, xp_want: needed };
  return level < TOP_LEVEL ? grown(level + 1, xp - needed) : { level, xp: needed - 1, xp_want: needed };
}

/** Members of one house, as user records, have earned it experience, each the same. */
export function raiseHouse(cloud: Cloud, members: Fields[], { xp, ...achievement }: Achievement, at?: Date): void {
  const [first] = members;
  const path = `houses/${first?.company}${first?.house}`;
  const house = first?.house ? cloud.document(path) : null;
  if (!first || !house) return;
  const earned = xp * members.length;
  cloud.change(path, grown(numberOf(house.level) || 1, numberOf(house.xp) + earned));
  const update = timeOf(cloud, { company: first.company }, at);
  cloud.insert(`${path}/activities`, {
    ...achievement,
    xp: earned,
    update,
    date: update.slice(0, 10),
    members: members.length,
    memberslist: members.map(({ email }) => ({ email })),
  });
}
