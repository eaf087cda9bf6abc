import { changeValue, readValue, type Stored } from './database';
import { pause } from './line';

/** In its own tick a broken line still answers with what this phone has tried. */
const FIRST_PAUSE = 100;
const PAUSE = 3000;

async function readSurely<T>(path: string, ms = FIRST_PAUSE): Promise<T | null> {
  await pause(ms);
  return readValue<T>(path).catch(() => readSurely<T>(path, PAUSE));
}

/**
 * Changes a record that others may change too, as `changeValue` does, where the record itself shows whether it was done:
 * a place taken, something given up. Ends when that is known, which takes a line. False: it was not possible. Fails where
 * nothing was sent.
 */
export async function changeOnce<T = Stored>(
  path: string,
  change: (current: T) => T | undefined,
  isDone: (current: T) => boolean,
): Promise<boolean> {
  let tried = false;
  const attempt = (current: T) => {
    const changed = change(current);
    tried ||= changed !== undefined;
    return changed;
  };
  try {
    if (await changeValue<T>(path, attempt)) return true;
  } catch (error) {
    if (!tried) throw error;
    console.warn('A change was not answered', error);
  }
  if (!tried) return false;
  const now = await readSurely<T>(path);
  return now !== null && isDone(now);
}
