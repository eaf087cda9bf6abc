/** Lets one command at a time do a piece of work, however many were started. */
export const withLock: <T>(name: string, work: () => Promise<T>) => Promise<T>;
