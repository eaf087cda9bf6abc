import type { Browser } from '@playwright/test';

export interface Row {
  what: string;
  value: number;
  unit: string;
  /** Highest allowed value. */
  limit?: number;
}

export interface Bench {
  browser: Browser;
  /** Address of the app and its cloud. */
  server: string;
  /** Address of the app in `emptyApp.tsx`, the baseline for start-up times. */
  emptyApp: string;
}

/** A benchmark. It can return several rows. */
export type Measure = (bench: Bench) => Promise<Row[]>;

export const median = (values: number[]): number => {
  const sorted = [...values].sort((a, b) => a - b);
  return sorted[Math.floor(sorted.length / 2)] ?? Number.NaN;
};
