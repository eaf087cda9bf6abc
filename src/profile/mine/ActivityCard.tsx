/** The card that the activity tab puts into `congratscard`. */
export function ActivityCard() {
  return null;
}
