import type { Report } from '#/shared/people';
import { reviewStatus } from '#/shared/review/reviewStatus';
import { dayjs } from '#/shared/time';

const FULL = 30;

export interface GemTile {
  /** Somebody waits for a review. */
  status?: 'pending' | 'overdue';
  /** How near the next review is, from 0 to 30. */
  charge: number;
}

/** What the managers' tile tells of all the people whom they review. */
export function gemTile(
  reports: readonly Report[],
  limits: { pending: number; overdue: number },
  now = new Date(),
): GemTile {
  const all = reports.map((report) => reviewStatus(report, limits, now));
  const status = (['overdue', 'pending'] as const).find((one) => all.includes(one));
  const days = reports.map(({ got_gem_lastdate }) => dayjs(now).diff(got_gem_lastdate ?? now, 'day'));
  return { status, charge: status ? 0 : Math.min(FULL, Math.round(Math.max(0, ...days) / (limits.pending || 1))) };
}
