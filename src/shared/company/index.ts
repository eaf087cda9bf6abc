import { useRecord } from '#/shared/reading';
import type { Company } from './company';
import { currentCompany, ensureCompany, readCompany } from './record';

export type { Company, CoreValue } from './company';
export { currentCompany, ensureCompany, readCompany };

/** The company, to draw from: `const { huddles } = useCompany()`. */
export const useCompany = (): Company => useRecord(readCompany).record ?? currentCompany();
