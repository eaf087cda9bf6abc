import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { Feature } from '../company/feature';
import { hasSnapshot } from './journal';

const seedingFeatures = (features: Feature[]): string[] => features.filter(({ seed }) => seed).map(({ name }) => name);

const featuresFile = (folder: string): string => join(folder, 'features.json');

/** Stores the names of the features whose seed data this demo contains. */
export const saveSeededFeatures = (folder: string, features: Feature[]): void =>
  writeFileSync(featuresFile(folder), JSON.stringify(seedingFeatures(features)));

function readSeededFeatures(folder: string): string[] {
  try {
    return JSON.parse(readFileSync(featuresFile(folder), 'utf8')) as string[];
  } catch {
    return []; // Written by a version that didn't store this list.
  }
}

/**
 * Moves a stored demo to the folder `earlier` if a feature with seed data was added since it was created. A demo of a
 * newer version, which has seed data of more features, is kept.
 */
export function archiveOutdated(folder: string, features: Feature[]): void {
  const seeded = readSeededFeatures(folder);
  if (!hasSnapshot(folder) || seedingFeatures(features).every((name) => seeded.includes(name))) return;
  const earlier = join(dirname(folder), 'earlier');
  const target = join(earlier, new Date().toISOString().slice(0, 19).replaceAll(':', '-'));
  mkdirSync(earlier, { recursive: true });
  renameSync(folder, target);
  console.log(`
  The demo was reset: this version has new features, for which your earlier demo has no data.
  Your earlier demo was moved to ${target}
  You can delete ${earlier}.`);
}
