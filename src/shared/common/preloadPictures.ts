import { type PictureSource, urlOf } from './pictureSource';

const loadedPictures = new Map<string, { picture: HTMLImageElement; ready: Promise<void> }>();

function loadPicture(source: PictureSource): Promise<void> {
  const url = urlOf(source);
  let entry = loadedPictures.get(url);
  if (!entry) {
    entry = { picture: new Image(), ready: Promise.resolve() };
    entry.picture.src = url;
    entry.ready = entry.picture.decode().catch(() => void loadedPictures.delete(url));
    loadedPictures.set(url, entry);
  }
  return entry.ready;
}

/**
 * Loads and decodes images for the next scene, so that they show in its first frame. They stay in memory, so preload
 * only a few.
 */
export const preloadPictures = (...sources: PictureSource[]): Promise<unknown> => Promise.all(sources.map(loadPicture));
