import type { RankedRunner } from '#/shared/running/records';

/** A runner on the track, and how far from its left edge. */
export interface Lane {
  line: RankedRunner;
  left: number;
}

const FIRST = 3;

/** Who shows on the track: the first three, the user and those whom the user follows. The others share what is left of it. */
export function lanesOf(list: readonly RankedRunner[], chosen: readonly string[], width: number): Lane[] {
  const isChosen = ({ email, pastself }: RankedRunner) => !pastself && chosen.includes(email);
  const shown = list.filter((row, place) => place < FIRST || isChosen(row));
  const between = (width - 215) / Math.max(1, shown.filter(isChosen).length);
  return shown.map((row, place) => ({
    line: row,
    left: place < FIRST ? width - 65 - 50 * place : width - 202 - between * (place - 2),
  }));
}
