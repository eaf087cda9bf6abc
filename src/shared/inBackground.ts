/** For work that nobody waits for: a failure is logged, in words that say what is missing now. */
export const inBackground = (work: Promise<unknown>, failure: string): void =>
  void work.catch((error: unknown) => console.warn(failure, error));
