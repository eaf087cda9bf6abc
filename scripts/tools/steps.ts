/** A fault that one sentence explains: the user sees the sentence, and no stack. */
export class Problem extends Error {
  override name = 'Problem';
}

export const seconds = (since: number) => `${((Date.now() - since) / 1000).toFixed(1)} s`;

const running = new Set<string>();

/** On a terminal the last line always tells what is being done right now. */
const showRunning = () => {
  if (!process.stdout.isTTY) return;
  process.stdout.write(`\r\x1b[K${running.size ? `  ${[...running].join(', ')} …` : ''}`);
};

/** Prints a line above the one that tells what is being done. */
export const say = (line: string) => {
  if (process.stdout.isTTY) process.stdout.write('\r\x1b[K');
  console.log(line);
  showRunning();
};

/** Names a piece of work on the terminal's last line for as long as it takes. */
export const whileDoing = async <T>(name: string, work: () => Promise<T>): Promise<T> => {
  running.add(name);
  showRunning();
  try {
    return await work();
  } finally {
    running.delete(name);
  }
};

/** Does a piece of work and prints a line with the time that it took. */
export const step = async <T>(name: string, work: () => Promise<T>): Promise<T> => {
  const start = Date.now();
  const done = (mark: string) => say(`${mark} ${name}  ${seconds(start)}`);
  try {
    const result = await whileDoing(name, work);
    done('✓');
    return result;
  } catch (error) {
    done('✗');
    throw error;
  }
};
