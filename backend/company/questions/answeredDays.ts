import { isWeekend, shiftDay, weekday, weekStart } from '../calendar';
import type { Fields } from '../feature';

/** Days "YYYY-MM-DD" on which somebody has answered the check-in. */
export type AnsweredDays = Record<string, true>;

/** Working days in a row up to today, which may still be ahead. Weekends count when answered and never break. */
function streakOf(days: AnsweredDays, today: string): number {
  let streak = 0;
  for (let day = today; days[day] || day === today || isWeekend(day); day = shiftDay(day, -1)) {
    if (days[day]) streak += 1;
    if (streak === 0 && day < shiftDay(today, -7)) break;
  }
  return streak;
}

const levels = [30, 60, 85];

function engagementOf(days: AnsweredDays, today: string): Fields {
  const past = Array.from({ length: 30 }, (_, index) => shiftDay(today, -index));
  const answered = past.filter((day) => days[day]).length;
  const expected = past.filter((day) => !isWeekend(day)).length;
  const progress = Math.min(100, Math.round((100 * answered) / expected));
  const star = levels.filter((level) => progress >= level).length;
  const progress_color = ['red', 'yellow', 'green', 'green'][star];
  const next = levels[star] ?? 100;
  return {
    progress,
    progress_color,
    star,
    fixed_mark: next,
    checkin_color: progress_color,
    checkin_next_level: Math.max(0, Math.ceil((next * expected) / 100) - answered),
  };
}

/** Fields of the user record that tell how regularly somebody checks in. */
export function participationOf(days: AnsweredDays, today: string): Fields {
  const week = Object.keys(days).filter((day) => day >= weekStart(today) && day <= today);
  return {
    streak_day: Object.fromEntries(week.map((day) => [weekday(day), 1])),
    streak_count: streakOf(days, today),
    streak_count_month: Object.keys(days).filter((day) => day.startsWith(today.slice(0, 7))).length,
    // Other measures stand beside these.
    ...Object.fromEntries(
      Object.entries(engagementOf(days, today)).map(([name, figure]) => [`engagement/past30days/${name}`, figure]),
    ),
  };
}

/** Every day of the week is answered; in most companies it ends on Friday. */
export function isPerfectWeek(days: AnsweredDays, today: string, alldays: boolean): boolean {
  const monday = weekStart(today);
  return Array.from({ length: alldays ? 7 : 5 }, (_, index) => shiftDay(monday, index)).every((day) => days[day]);
}
