import type { Cloud, Fields } from '../feature';

/** The two coin power-ups by their counters in the user's record: what each gives, and when it is full. */
export const coinPowerUps = {
  threecoins: { point: 3, full: 7 },
  fivecoins: { point: 5, full: 14 },
} as const;

export type Counter = keyof typeof coinPowerUps;
export const counters = Object.keys(coinPowerUps) as Counter[];

/** The effort of a super recognition. */
export const SUPER_EFFORT = 100;

/** The company's own records of the values that somebody has sent: a card is read by everybody. */
export function valuesOf(cloud: Cloud, { company }: Fields, sent: unknown): Fields[] {
  const known = cloud.get<Record<string, Fields>>(`company/${company}/hashtag`) ?? {};
  const keys = Object.values((sent ?? {}) as Record<string, Fields | null>).map((value) => String(value?.key));
  return [...new Set(keys)].flatMap((key) => (Object.hasOwn(known, key) && known[key] ? [known[key]] : []));
}
