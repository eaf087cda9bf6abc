import type { Stage, Stock } from './records';

/** Extra boosters of the first avatar for one month. */
export interface Extra {
  qty: number;
  /** "show" until the runner has seen the notice. */
  status: 'show' | 'hide';
}

/** Returns how many boosters are left: the runner's own count, else the month's extra, else the stage's default. */
export const boostersLeft = (own?: Stock | null, extra?: Extra | null, stage?: Stage | null): number =>
  own?.booster_qty ?? (extra?.qty || stage?.booster_qty || 0);
