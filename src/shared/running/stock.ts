import type { Stage, Stock } from './records';

/** An extra number of the first avatar's booster, for one month. */
export interface Extra {
  qty: number;
  /** "show" until the runner has been told. */
  status: 'show' | 'hide';
}

/** How many boosters are left: the runner's own count, else the month's extra, else what everybody has. */
export const boostersLeft = (own?: Stock | null, extra?: Extra | null, stage?: Stage | null): number =>
  own?.booster_qty ?? (extra?.qty || stage?.booster_qty || 0);
