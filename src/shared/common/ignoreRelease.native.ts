import type { ignoreRelease as web } from './ignoreRelease';

/** A phone tells of a release only where the finger came down. */
export const ignoreRelease: typeof web = () => undefined;
