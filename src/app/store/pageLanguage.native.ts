import type { setPageLanguage as web } from './pageLanguage';

/** A phone reads in its own voice. */
export const setPageLanguage: typeof web = () => undefined;
