import { type Day, ringName } from './essentials';

/** A ring for every day that there can be, small for the week and large for the day itself. */
const small = require.context('../../../images/spark/ring', false, /^\.\/[^@]+\.png$/);
const large = require.context('../../../images/spark/lg_ring', false, /^\.\/[^@]+\.png$/);

export const noRing: number = small('./no_ring.png');

export function getRingImage(day: Day): number {
  const name = ringName(day);
  return name ? small(`./ring_${name}.png`) : noRing;
}

export function getLargeRingImage(day: Day): number {
  const name = ringName(day);
  return large(name ? `./lg_ring_${name}.png` : './lg_no_ring.png');
}
