/** The answer, if it comes in time; undefined when it is late or fails. */
export function within<T>(ms: number, answer: Promise<T>): Promise<T | undefined> {
  return new Promise((resolve) => {
    const timer = setTimeout(() => resolve(undefined), ms);
    const end = (value?: T) => {
      clearTimeout(timer);
      resolve(value);
    };
    answer.then(end, () => end());
  });
}
