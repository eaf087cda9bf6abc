import { dayjs } from '#/shared/time';

const units = [
  ['year', 365],
  ['month', 30],
  ['day', 1],
] as const;

/** Says when the user last thanked a colleague, by the date on the device. Always in English. */
export function lastRecognised(firstname: string, date: string | undefined, now = new Date()): string {
  if (!date) return `Send ${firstname} your first recognition`;
  const days = dayjs(now).diff(dayjs(date).startOf('day'), 'day');
  const [unit, length] = units.find(([, length]) => days >= length) ?? [];
  if (!unit) return 'You last recognized today';
  const count = Math.floor(days / length);
  return `You last recognized ${count} ${unit}${count > 1 ? 's' : ''} ago`;
}
