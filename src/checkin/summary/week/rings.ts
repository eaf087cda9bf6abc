import { type Day, ringName } from './essentials';

/** Ring pictures for all combinations: small ones for the week, large ones for the details of a day. */
const smallRings = require.context('../../../images/spark/ring', false, /^\.\/[^@]+\.png$/);
const largeRings = require.context('../../../images/spark/lg_ring', false, /^\.\/[^@]+\.png$/);

const fileOf = (name: string | undefined) => (name ? `ring_${name}.png` : 'no_ring.png');

export const noRing: number = smallRings(`./${fileOf(undefined)}`);

export const getRingImage = (day: Day): number => smallRings(`./${fileOf(ringName(day))}`);

export const getLargeRingImage = (day: Day): number => largeRings(`./lg_${fileOf(ringName(day))}`);
