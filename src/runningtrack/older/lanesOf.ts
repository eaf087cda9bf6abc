import type { Listed } from '#/shared/running/records';

/** A runner on the track, and how far from its left edge. */
export interface Lane {
  line: Listed;
  left: number;
}

const FIRST = 3;

/** Who shows on the track: the first three, the user and those whom the user follows. The others share what is left of it. */
export function lanesOf(list: readonly Listed[], chosen: readonly string[], width: number): Lane[] {
  const isChosen = ({ email, pastself }: Listed) => !pastself && chosen.includes(email);
  const shown = list.filter((line, place) => place < FIRST || isChosen(line));
  const between = (width - 215) / Math.max(1, shown.filter(isChosen).length);
  return shown.map((line, place) => ({
    line,
    left: place < FIRST ? width - 65 - 50 * place : width - 202 - between * (place - 2),
  }));
}
