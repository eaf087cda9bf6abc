import { dayjs } from '#/shared/time';

/** Returns the time since a day in calendar units: "2 years, 11 months, 28 days ago". Both days are "YYYY-MM-DD". */
export function tenure(workdate: string, today: string): string {
  const [start, end] = [dayjs.utc(workdate), dayjs.utc(today)];
  const months = Math.max(0, end.diff(start, 'month'));
  const days = Math.max(0, end.diff(start.add(months, 'month'), 'day'));
  return `${Math.floor(months / 12)} years, ${months % 12} months, ${days} days ago`;
}

/** Returns "March 5, 2021", always in English. */
export const workday = (workdate: string): string => dayjs(workdate).locale('en').format('MMMM D, YYYY');
