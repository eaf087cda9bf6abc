import { addDays } from '#/shared/time';

export interface Reminder {
  label: string;
  /** The day on which the question comes again; without one, this month's is given up. */
  date?: string;
}

const waits = [
  { label: 'Next week', days: 7 },
  { label: 'After 2 weeks', days: 14 },
];

/** When the question can come again: in this month, or with the next month's. */
export function remindersFrom(today: string): Reminder[] {
  const later = waits.map(({ label, days }) => ({ label, date: addDays(today, days) }));
  return [...later.filter(({ date }) => date.slice(0, 7) === today.slice(0, 7)), { label: 'Next month' }];
}
