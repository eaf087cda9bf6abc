/** The rating in peer feedback: the first line of its name in English. */
interface Rating {
  line1_en?: string;
}

/**
 * Whether peer feedback has the highest rating. `ratings` are the company's own names for the four ratings, if it has
 * any. The receiver's manager sees only feedback with the highest one.
 */
export function hasHighestRating({ suggest }: { suggest?: Rating }, ratings: unknown): boolean {
  const highest = (ratings as Record<number, Rating | undefined> | null | undefined)?.[3];
  return suggest?.line1_en === 'Truly' || Boolean(highest && suggest?.line1_en === highest.line1_en);
}
