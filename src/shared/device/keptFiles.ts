import { storagePrefix } from '#/app/settings';

const FOLDER = `${storagePrefix}kept`;
const addressOf = (name: string) => `/${encodeURIComponent(name)}`;

/**
 * Copies of files that wait for the cloud: what a picker or a canvas hands out is gone with the app's end. They belong to
 * the person who is signed in. A full device refuses them.
 */
export const keptFiles = {
  async keep(name: string, uri: string): Promise<void> {
    const folder = await caches.open(FOLDER);
    await folder.put(addressOf(name), await fetch(uri));
  },
  /** Where the copy is by now. */
  async find(name: string): Promise<string | undefined> {
    const folder = await caches.open(FOLDER);
    const file = await folder.match(addressOf(name));
    return file && URL.createObjectURL(await file.blob());
  },
  async forget(name: string): Promise<void> {
    const folder = await caches.open(FOLDER);
    await folder.delete(addressOf(name));
  },
  async list(): Promise<string[]> {
    const folder = await caches.open(FOLDER);
    return (await folder.keys()).map(({ url }) => decodeURIComponent(new URL(url).pathname.slice(1)));
  },
  async forgetAll(): Promise<void> {
    await caches.delete(FOLDER);
  },
};
