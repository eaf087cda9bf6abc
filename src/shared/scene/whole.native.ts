import type { whenWhole as web } from './whole';

/** Phones have their pictures at hand. */
export const whenWhole: typeof web = () => Promise.resolve();
export const later: object = {};
export const knownAhead: object = {};
