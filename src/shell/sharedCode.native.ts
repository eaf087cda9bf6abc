/** On phones all code is in one bundle. */
export const sharedCode = (): Promise<void> => Promise.resolve();
