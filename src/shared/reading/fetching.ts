let count = 0;

/** Whether a screen waits for the cloud right now. */
export const isFetching = (): boolean => count > 0;

export async function trackFetch<T>(answer: Promise<T>): Promise<T> {
  count += 1;
  try {
    return await answer;
  } finally {
    count -= 1;
  }
}
