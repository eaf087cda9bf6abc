import type { ignoreRelease as web } from './ignoreRelease';

/** Not needed on phones: they report a release only to the view where the touch started. */
export const ignoreRelease: typeof web = () => undefined;
