/** The first and the last dot that the bar covers. */
export type Span = readonly [first: number, last: number];

/** The bar's way to the page on show: where it starts, a stop between, and where it rests. Few pages have none at first. */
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
