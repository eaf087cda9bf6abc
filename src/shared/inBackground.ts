/** Runs a promise without waiting for it. If it rejects, `failure` is logged: say what is missing then. */
export const inBackground = (work: Promise<unknown>, failure: string): void =>
  void work.catch((error: unknown) => console.warn(failure, error));
