import { storagePrefix } from '#/app/settings';

const FOLDER = `${storagePrefix}kept`;
const requestPath = (name: string) => `/${encodeURIComponent(name)}`;

/**
 * Copies of files that are still to be uploaded: the URIs from a picker or canvas don't survive a restart. They're
 * deleted at sign-out. `keep` rejects if the device is full.
 */
export const fileCopies = {
  async keep(name: string, uri: string): Promise<void> {
    const folder = await caches.open(FOLDER);
    await folder.put(requestPath(name), await fetch(uri));
  },
  /** Returns a URI of the copy; undefined if there is none. */
  async find(name: string): Promise<string | undefined> {
    const folder = await caches.open(FOLDER);
    const file = await folder.match(requestPath(name));
    return file && URL.createObjectURL(await file.blob());
  },
  async forget(name: string): Promise<void> {
    const folder = await caches.open(FOLDER);
    await folder.delete(requestPath(name));
  },
  async list(): Promise<string[]> {
    const folder = await caches.open(FOLDER);
    return (await folder.keys()).map(({ url }) => decodeURIComponent(new URL(url).pathname.slice(1)));
  },
  async forgetAll(): Promise<void> {
    await caches.delete(FOLDER);
  },
};
