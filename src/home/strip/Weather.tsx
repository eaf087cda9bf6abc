/** The weather at the user's place, over the whole sky. */
export function Weather() {
  return null;
}
