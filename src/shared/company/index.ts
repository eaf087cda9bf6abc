import { useRecord } from '#/shared/reading';
import type { Company } from './company';
import { currentCompany, ensureCompany, readCompany } from './record';

export type { Company, CoreValue } from './company';
export { currentCompany, ensureCompany, readCompany };

/** Returns the user's company, and renders again when it has loaded: `const { huddles } = useCompany()`. */
export const useCompany = (): Company => useRecord(readCompany).record ?? currentCompany();
