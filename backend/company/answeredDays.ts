import { isWeekend, shiftDay, weekday, weekStart } from './calendar';
import type { Fields } from './feature';

/** The days on which a user has answered the check-in, as "YYYY-MM-DD". */
export type AnsweredDays = Record<string, true>;

/** Whether a day is a holiday of the company or of one user. */
export type IsHoliday = (day: string) => boolean;

const none: IsHoliday = () => false;

/** Days. A longer gap than any holiday ends the search for a streak. */
const MAX_GAP = 60;

/**
 * Number of consecutive working days up to today, which may still be unanswered. Weekends and holidays count if
 * answered, and never break the streak.
 */
function streakOf(days: AnsweredDays, today: string, isHoliday: IsHoliday): number {
  let streak = 0;
  let unanswered = 0;
  for (let day = today; days[day] || day === today || isWeekend(day) || isHoliday(day); day = shiftDay(day, -1)) {
    unanswered = days[day] ? 0 : unanswered + 1;
    if (days[day]) streak += 1;
    if (unanswered > MAX_GAP) break;
  }
  return streak;
}

/** How many of the last `length` days the user has answered, and how many of them were working days. */
export function attendanceOf(days: AnsweredDays, today: string, length: number, isHoliday = none) {
  const past = Array.from({ length }, (_, index) => shiftDay(today, -index));
  return {
    answered: past.filter((day) => days[day]).length,
    expected: past.filter((day) => !isWeekend(day) && !isHoliday(day)).length,
  };
}

/**
 * The check-in figures of the user record. `streak_day` has a 1 for each answered day of this week, by "Mon" to "Sun".
 */
export function participationOf(days: AnsweredDays, today: string, isHoliday = none): Fields {
  const week = Object.keys(days).filter((day) => day >= weekStart(today) && day <= today);
  return {
    streak_day: Object.fromEntries(week.map((day) => [weekday(day), 1])),
    streak_count: streakOf(days, today, isHoliday),
    streak_count_month: Object.keys(days).filter((day) => day.startsWith(today.slice(0, 7))).length,
  };
}

/**
 * Whether each day of the week is answered or a holiday. The week ends on Friday, or on Sunday if the company sets
 * `alldays`.
 */
export function isPerfectWeek(days: AnsweredDays, today: string, alldays: boolean, isHoliday = none): boolean {
  const monday = weekStart(today);
  const week = Array.from({ length: alldays ? 7 : 5 }, (_, index) => shiftDay(monday, index));
  return week.some((day) => days[day]) && week.every((day) => days[day] || isHoliday(day));
}
