import type { Cloud, Fields } from '../feature';

/**
 * The coin power-ups by their fields in the user record: the coins that each gives, and the charge at which it is full.
 */
export const coinPowerUps = {
  threecoins: { point: 3, full: 7 },
  fivecoins: { point: 5, full: 14 },
} as const;

export type Counter = keyof typeof coinPowerUps;
export const counters = Object.keys(coinPowerUps) as Counter[];

/**
 * Returns the company's own records of the values that a client has sent: clients could invent names, which all users
 * would see.
 */
export function valuesOf(cloud: Cloud, { company }: Fields, sent: unknown): Fields[] {
  const known = cloud.get<Record<string, Fields>>(`company/${company}/hashtag`) ?? {};
  const keys = Object.values((sent ?? {}) as Record<string, Fields | null>).map((value) => String(value?.key));
  return [...new Set(keys)].flatMap((key) => (Object.hasOwn(known, key) && known[key] ? [known[key]] : []));
}
