/** The village at the bottom of the screen: who leads, what is new there, and the way in. */
export function VillageStrip(_: { visit: number }) {
  return null;
}
