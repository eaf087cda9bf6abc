import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join, sep } from 'node:path';
import type { Cloud, Feature } from './feature';

/** Created by `npm run art`. The demo works without these files. */
const folder = join(__dirname, 'pictures');

const types: Record<string, string> = { png: 'image/png', jpg: 'image/jpeg', json: 'application/json' };
const typeOf = (file: string) => types[file.slice(file.lastIndexOf('.') + 1)];

function store(cloud: Cloud, file: string, path = file): string {
  const type = typeOf(file) ?? 'application/octet-stream';
  return cloud.writeFile(path.replaceAll(sep, '/'), readFileSync(join(folder, file)), type);
}

/** Uploads a picture to Storage and returns its URL, or undefined if the picture has not been created. */
export function uploadPicture(cloud: Cloud, file: string, path?: string): string | undefined {
  return existsSync(join(folder, file)) ? store(cloud, file, path) : undefined;
}

/** Returns the bytes of a picture, or undefined if it has not been created. */
export const readPicture = (file: string): Buffer | undefined =>
  existsSync(join(folder, file)) ? readFileSync(join(folder, file)) : undefined;

/** Files that the app loads by their path, such as animations and the parts of avatars. */
export const pictures: Feature = {
  name: 'pictures',
  seed(cloud) {
    if (!existsSync(folder)) return;
    const files = readdirSync(folder, { recursive: true }).map(String);
    // Folders have no type, nor have files that `npm run art` is just writing.
    for (const file of files) if (file.includes(sep) && typeOf(file)) store(cloud, file);
  },
};
