import { isWeekend, shiftDay, weekday, weekStart } from './calendar';
import type { Fields } from './feature';

/** Days "YYYY-MM-DD" on which somebody has answered the check-in. */
export type AnsweredDays = Record<string, true>;

/** Tells the holidays of the company and of one person. */
export type IsHoliday = (day: string) => boolean;

const none: IsHoliday = () => false;

/** Longer than any holiday: before it nothing is looked for. */
const LONGEST_BREAK = 60;

/** Working days in a row up to today, which may still be ahead. Days off count when answered and never break. */
function streakOf(days: AnsweredDays, today: string, isHoliday: IsHoliday): number {
  let streak = 0;
  let unanswered = 0;
  for (let day = today; days[day] || day === today || isWeekend(day) || isHoliday(day); day = shiftDay(day, -1)) {
    unanswered = days[day] ? 0 : unanswered + 1;
    if (days[day]) streak += 1;
    if (unanswered > LONGEST_BREAK) break;
  }
  return streak;
}

/** How many of the last days somebody has answered, and how many working days there were. */
export function attendanceOf(days: AnsweredDays, today: string, length: number, isHoliday = none) {
  const past = Array.from({ length }, (_, index) => shiftDay(today, -index));
  return {
    answered: past.filter((day) => days[day]).length,
    expected: past.filter((day) => !isWeekend(day) && !isHoliday(day)).length,
  };
}

/** Fields of the user record that tell how regularly somebody checks in. */
export function participationOf(days: AnsweredDays, today: string, isHoliday = none): Fields {
  const week = Object.keys(days).filter((day) => day >= weekStart(today) && day <= today);
  return {
    streak_day: Object.fromEntries(week.map((day) => [weekday(day), 1])),
    streak_count: streakOf(days, today, isHoliday),
    streak_count_month: Object.keys(days).filter((day) => day.startsWith(today.slice(0, 7))).length,
  };
}

/** Every day of the week is answered or off; in most companies it ends on Friday. */
export function isPerfectWeek(days: AnsweredDays, today: string, alldays: boolean, isHoliday = none): boolean {
  const monday = weekStart(today);
  const week = Array.from({ length: alldays ? 7 : 5 }, (_, index) => shiftDay(monday, index));
  return week.some((day) => days[day]) && week.every((day) => days[day] || isHoliday(day));
}
