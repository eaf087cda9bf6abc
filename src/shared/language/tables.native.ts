/** On phones the tables are part of the bundle. */
export { tables } from './languages';

export const loadTables = async (): Promise<void> => undefined;
