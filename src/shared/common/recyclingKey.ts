import type { PictureSource } from './pictureSource';

/**
 * `recyclingKey` of `expo-image` for images from the web. A recycled list row then stays empty until its own image has
 * loaded, instead of showing the previous row's. Bundled images load at once and need none.
 */
export function recyclingKey(source: PictureSource): string | undefined {
  const url = typeof source === 'object' ? source?.uri : source;
  return typeof url === 'string' && url.startsWith('http') ? url : undefined;
}
