/** Votes by the key of a house. */
export type Totals = Readonly<Record<string, number>>;

/** Share of the track between the first and the last house when the scene opens. */
const LEAD = 0.05;
/** Points on the screen for each vote if all houses had the same score when the scene opened. */
const STEP = 4;

interface Race {
  /** The scores when the scene opened. */
  first: Totals;
  now: Totals;
  /** Width of the track. */
  width: number;
  /** Share of the week that had passed when the scene opened, from 0 to 1. */
  part: number;
}

/**
 * Returns the length of a house's bar: by the time of the week, its lead when the scene opened, and each vote since.
 */
export function barLength(house: string, { first, now, width, part }: Race): number {
  const lead = LEAD * width;
  const totals = Object.values(first);
  const [most, least] = [Math.max(...totals), Math.min(...totals)];
  const begun = first[house] ?? 0;
  const vote = most === least ? STEP : lead / (most - least);
  const start = begun === 0 ? 0 : part * (width - lead) + (most === least ? 0 : (begun - least) * vote);
  return Math.min(width, Math.max(0, start + ((now[house] ?? 0) - begun) * vote));
}
