import type { Browser } from '@playwright/test';

export interface Row {
  what: string;
  value: number;
  unit: string;
  /** The value may not be higher. */
  limit?: number;
}

export interface Bench {
  browser: Browser;
  /** Address of the app and its cloud. */
  server: string;
  /** Address of a screen with one text on it: nothing can be there sooner. */
  oneText: string;
}

/** One thing worth watching. It may print several rows. */
export type Measure = (bench: Bench) => Promise<Row[]>;

export const median = (values: number[]): number => {
  const sorted = [...values].sort((a, b) => a - b);
  return sorted[Math.floor(sorted.length / 2)] ?? Number.NaN;
};
