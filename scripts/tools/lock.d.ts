/** Runs `work` while holding a lock file. Other processes that want the same lock wait. */
export const withLock: <T>(name: string, work: () => Promise<T>) => Promise<T>;
