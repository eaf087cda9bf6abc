/** The name of a rating in peer feedback, which has two lines. */
export interface RatingName {
  line1_en?: string;
  line2_en?: string;
  line1_th?: string;
  line2_th?: string;
}

/**
 * Whether peer feedback has the highest rating. `ratings` are the company's own names for the four ratings, if it has
 * any. The receiver's manager sees only feedback with the highest one.
 */
export function hasHighestRating({ suggest }: { suggest?: RatingName }, ratings: unknown): boolean {
  const highest = (ratings as Record<number, RatingName | undefined> | null | undefined)?.[3];
  return suggest?.line1_en === 'Truly' || Boolean(highest && suggest?.line1_en === highest.line1_en);
}
