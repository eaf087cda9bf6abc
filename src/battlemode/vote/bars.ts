/** Votes by the key of a house. */
export type Totals = Readonly<Record<string, number>>;

/** The part of the track in which the houses differ when somebody begins to look. */
const LEAD = 0.05;
/** What a vote is worth where all houses had the same then. */
const STEP = 4;

interface Race {
  /** When the scene opened. */
  first: Totals;
  now: Totals;
  /** Of the track. */
  width: number;
  /** How much of the week had passed by then, from 0 to 1. */
  part: number;
}

/** How far a house has come: as far as the week had, further by what it leads, and then with every vote. */
export function barLength(house: string, { first, now, width, part }: Race): number {
  const lead = LEAD * width;
  const totals = Object.values(first);
  const [most, least] = [Math.max(...totals), Math.min(...totals)];
  const begun = first[house] ?? 0;
  const vote = most === least ? STEP : lead / (most - least);
  const start = begun === 0 ? 0 : part * (width - lead) + (most === least ? 0 : (begun - least) * vote);
  return Math.min(width, Math.max(0, start + ((now[house] ?? 0) - begun) * vote));
}
