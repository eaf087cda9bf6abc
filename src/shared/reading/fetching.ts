let count = 0;

/** Whether any screen is fetching data. */
export const isFetching = (): boolean => count > 0;

export async function trackFetch<T>(answer: Promise<T>): Promise<T> {
  count += 1;
  try {
    return await answer;
  } finally {
    count -= 1;
  }
}
