/** An error that its message fully explains: it is printed without a stack trace. */
export class Problem extends Error {
  override name = 'Problem';
}

export const seconds = (since: number) => `${((Date.now() - since) / 1000).toFixed(1)} s`;

const running = new Set<string>();

/** Shows the running steps on the terminal's last line. */
const showRunning = () => {
  if (!process.stdout.isTTY) return;
  process.stdout.write(`\r\x1b[K${running.size ? `  ${[...running].join(', ')} …` : ''}`);
};

/** Prints a line above the running steps. */
export const say = (line: string) => {
  if (process.stdout.isTTY) process.stdout.write('\r\x1b[K');
  console.log(line);
  showRunning();
};

/** Shows a step on the terminal's last line while `work` runs. */
export const whileDoing = async <T>(name: string, work: () => Promise<T>): Promise<T> => {
  running.add(name);
  showRunning();
  try {
    return await work();
  } finally {
    running.delete(name);
  }
};

/** Runs a step, and prints its name and duration. */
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
