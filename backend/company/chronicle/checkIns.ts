import { skills } from '../bank/question';
import { POSSIBLE_POINTS, skillLevelOf } from '../bank/skillLevels';
import { emma } from '../cast';
import type { Person } from '../people';
import { Random } from '../random';
import type { CheckIn } from './events';

/** Regular people and forgetful ones: each answers on a share of the days. */
export function checkInsOf(person: Person, days: string[]): CheckIn[] {
  const random = new Random(`days of ${person.email}`);
  const habit = person.email === emma ? 0.95 : 0.5 + random.next() / 2;
  return days
    .filter(() => random.chance(habit))
    .map((day) => ({
      person,
      day,
      mood: random.pick([0, 0, 1, 1, 1, 2, 3]),
      skill: random.pick(skills),
      point: random.between(30, POSSIBLE_POINTS),
      rating: random.between(2, 4) + 0.5,
    }));
}

/** Points that somebody had in each skill when the chronicle begins, by the months before it. */
export function earlierPoints({ email, monthsHere }: Person, monthsTold: number): Record<string, number> {
  const random = new Random(`skills of ${email}`);
  const months = Math.max(0, monthsHere - monthsTold);
  return Object.fromEntries(skills.map((skill) => [skill, months * random.between(50, 150)]));
}

/** The mornings on which somebody reached a new level. */
export function levelUps(earlier: Record<string, number>, checkIns: CheckIn[]): (CheckIn & { level: number })[] {
  const points = { ...earlier };
  return checkIns.flatMap((checkIn) => {
    const before = points[checkIn.skill] ?? 0;
    points[checkIn.skill] = before + checkIn.point;
    const level = skillLevelOf(before + checkIn.point);
    return level > skillLevelOf(before) ? [{ ...checkIn, level }] : [];
  });
}
