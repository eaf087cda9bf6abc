import type { setPageLanguage as web } from './pageLanguage';

/** Phones need no language for the screen reader. */
export const setPageLanguage: typeof web = () => undefined;
