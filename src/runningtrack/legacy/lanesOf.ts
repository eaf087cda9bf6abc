import type { RankedRunner } from '#/shared/running/records';

/** A runner on the track, and their distance from its left edge. */
export interface Lane {
  row: RankedRunner;
  left: number;
}

const FIRST = 3;

/**
 * Returns the runners on the track: the first three, the user and those whom the user follows. The latter share the
 * space that is left.
 */
export function lanesOf(list: readonly RankedRunner[], chosen: readonly string[], width: number): Lane[] {
  const isChosen = ({ email, pastself }: RankedRunner) => !pastself && chosen.includes(email);
  const shown = list.filter((row, index) => index < FIRST || isChosen(row));
  const between = (width - 215) / Math.max(1, shown.filter(isChosen).length);
  return shown.map((row, index) => ({
    row,
    left: index < FIRST ? width - 65 - 50 * index : width - 202 - between * (index - 2),
  }));
}
