import { isWeekend } from '../calendar';
import { emma } from '../demoEmails';
import type { Person } from '../people';
import { skills } from '../questionBank/question';
import { POSSIBLE_POINTS, skillLevelOf } from '../questionBank/skillLevels';
import { Random } from '../random';
import type { CheckIn } from './events';

/** The share of days on which a colleague checks in. */
const checkInRate = ({ email }: Person, random: Random): number => (email === emma ? 0.95 : 0.5 + random.next() / 2);

const checkIn = (person: Person, day: string, random: Random): CheckIn => ({
  person,
  day,
  mood: random.pick([0, 0, 1, 1, 1, 2, 3]),
  skill: random.pick(skills),
  point: random.between(30, POSSIBLE_POINTS),
  rating: random.between(2, 4) + 0.5,
});

const checkInRandom = ({ email }: Person): Random => new Random(`days of ${email}`);

export function checkInsOf(person: Person, days: string[]): CheckIn[] {
  const random = checkInRandom(person);
  const rate = checkInRate(person, random);
  return days.filter(() => random.chance(rate)).map((day) => checkIn(person, day, random));
}

/**
 * Like `checkInsOf`, for a single day after the demo's creation. Independent of the number of days, and with a time.
 */
export function checkInOn(person: Person, day: string): (CheckIn & { time: string }) | undefined {
  const random = new Random(`${person.email} on ${day}`);
  if (isWeekend(day) || !random.chance(checkInRate(person, checkInRandom(person)))) return undefined;
  return { time: random.time(7, 10), ...checkIn(person, day, random) };
}

/** Skill points from before the demo history, by the number of months in the company. */
export function earlierPoints({ email, monthsHere }: Person, historyMonths: number): Record<string, number> {
  const random = new Random(`skills of ${email}`);
  const months = Math.max(0, monthsHere - historyMonths);
  return Object.fromEntries(skills.map((skill) => [skill, months * random.between(50, 150)]));
}

export type LevelUp = CheckIn & { level: number };

/** Returns the check-ins with which a colleague has reached a new level. */
export function levelUps<C extends CheckIn>(
  earlier: Readonly<Record<string, number>>,
  checkIns: readonly C[],
): (C & LevelUp)[] {
  const points = { ...earlier };
  return checkIns.flatMap((checkIn) => {
    const before = points[checkIn.skill] ?? 0;
    points[checkIn.skill] = before + checkIn.point;
    const level = skillLevelOf(before + checkIn.point);
    return level > skillLevelOf(before) ? [{ ...checkIn, level }] : [];
  });
}
