import { addDays } from '#/shared/time';

export interface Reminder {
  label: string;
  /** The day on which the question is asked again. Undefined if it is skipped this month. */
  date?: string;
}

const waits = [
  { label: 'Next week', days: 7 },
  { label: 'After 2 weeks', days: 14 },
];

/** Returns when the question can be asked again: later this month, or next month. */
export function remindersFrom(today: string): Reminder[] {
  const later = waits.map(({ label, days }) => ({ label, date: addDays(today, days) }));
  return [...later.filter(({ date }) => date.slice(0, 7) === today.slice(0, 7)), { label: 'Next month' }];
}
