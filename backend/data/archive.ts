import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { Feature } from '../company/feature';
import { isKeptIn } from './journal';

const writersIn = (features: Feature[]): string[] => features.filter(({ seed }) => seed).map(({ name }) => name);

const listIn = (folder: string): string => join(folder, 'features.json');

/** Keeps beside a demo which features have written its first day. */
export const noteWriters = (folder: string, features: Feature[]): void =>
  writeFileSync(listIn(folder), JSON.stringify(writersIn(features)));

function notedIn(folder: string): string[] {
  try {
    return JSON.parse(readFileSync(listIn(folder), 'utf8')) as string[];
  } catch {
    return []; // From a version that kept no such list.
  }
}

/**
 * Moves a demo out of the way in which a feature would find nothing of its own, since it came later. One of a newer
 * version holds more than is needed: it stays.
 */
export function putAsideOlder(folder: string, features: Feature[]): void {
  const noted = notedIn(folder);
  if (!isKeptIn(folder) || writersIn(features).every((name) => noted.includes(name))) return;
  const earlier = join(dirname(folder), 'earlier');
  const place = join(earlier, new Date().toISOString().slice(0, 19).replaceAll(':', '-'));
  mkdirSync(earlier, { recursive: true });
  renameSync(folder, place);
  console.log(`
  The demo begins anew: Brevola has new features, and your earlier demo has no data for them.
  What you did there is kept in ${place}
  Nothing needs it any more: delete ${earlier} whenever you like.`);
}
