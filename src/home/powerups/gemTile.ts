import type { Report } from '#/shared/people';
import { reviewStatus } from '#/shared/review/reviewStatus';
import { dayjs } from '#/shared/time';

const FULL = 30;

export interface GemTile {
  /** Set if at least one report's review is pending or overdue. */
  status?: 'pending' | 'overdue';
  /** How close the next review is, from 0 to 30. */
  charge: number;
}

/** Combines the review status of all the manager's reports into one tile. */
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
