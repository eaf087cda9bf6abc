/** The phone has them already. */
export { tables } from './languages';

export const loadTables = async (): Promise<void> => undefined;
