import type { ignoreRelease as web } from './ignoreRelease';

export const CLICK = 100;

/** A phone tells of a release only where the finger came down. */
export const ignoreRelease: typeof web = () => undefined;
