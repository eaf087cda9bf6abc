/** On phones all code is in one file. */
export const sharedCode = (): Promise<void> => Promise.resolve();
