import type { tellPageLanguage as web } from './pageLanguage';

/** A phone reads in its own voice. */
export const tellPageLanguage: typeof web = () => undefined;
