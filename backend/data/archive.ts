import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { Feature } from '../company/feature';
import { hasSnapshot } from './journal';

const seedingFeatures = (features: Feature[]): string[] => features.filter(({ seed }) => seed).map(({ name }) => name);

const listIn = (folder: string): string => join(folder, 'features.json');

/** Keeps beside a demo which features have written its first day. */
export const saveSeededFeatures = (folder: string, features: Feature[]): void =>
  writeFileSync(listIn(folder), JSON.stringify(seedingFeatures(features)));

function readSeededFeatures(folder: string): string[] {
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
export function archiveOutdated(folder: string, features: Feature[]): void {
  const seeded = readSeededFeatures(folder);
  if (!hasSnapshot(folder) || seedingFeatures(features).every((name) => seeded.includes(name))) return;
  const earlier = join(dirname(folder), 'earlier');
  const target = join(earlier, new Date().toISOString().slice(0, 19).replaceAll(':', '-'));
  mkdirSync(earlier, { recursive: true });
  renameSync(folder, target);
  console.log(`
  The demo begins anew: Brevola has new features, and your earlier demo has no data for them.
  What you did there is kept in ${target}
  Nothing needs it any more: delete ${earlier} whenever you like.`);
}
