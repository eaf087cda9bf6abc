/** Indexes of the first and the last dot that the bar covers. */
export type Span = readonly [first: number, last: number];

/**
 * Returns what the bar covers at the start, in the middle and at the end of its move to `page`. With fewer than four
 * pages the first one has no bar.
 */
export function barTravel(page: number, count: number): readonly [Span, Span, Span] | undefined {
  const last = count - 1;
  if (page < 0 || page > last || last === 0) return undefined;
  const before = Math.max(page - 1, 0);
  if (count < 4) {
    return page === 0
      ? undefined
      : [
          [before, before],
          [before, page],
          [page, page],
        ];
  }
  return [
    [before, page],
    [page, page || 1],
    [page, Math.min(page + 1, last)],
  ];
}
