import { readConfig, saveConfig } from '#/app/models/config';
import { userDay } from '#/shared/time';
import { currentUser } from '#/shared/user';
import { earn } from '#/shared/user/balances';

/** Points may be stored as text, and an empty text is none. Undefined when there is nothing to count. */
export function pointsOf(value: unknown): number | undefined {
  if (typeof value !== 'number' && typeof value !== 'string') return undefined;
  const points = Math.trunc(Number(value));
  return points >= 0 ? points : undefined;
}

function countToday(points: number, today: string): void {
  const counted = readConfig('coinsToday');
  const before = counted?.valuestring === today ? counted.value : 0;
  saveConfig('coinsToday', { valuestring: today, value: before + points });
}

/** Shows what an answer has earned at once. The back end settles it when the question closes, unless it `isPaid` already. */
export function award({ genus }: Readonly<Record<string, unknown>>, value: unknown, isPaid = false): void {
  const points = pointsOf(value);
  const user = currentUser();
  if (points === undefined || !user) return;
  if (!isPaid) earn(genus === 'coins' ? 'coin' : 'gem', points);
  if (genus === 'coins') countToday(points, userDay(user.timezone));
}
