import type { PictureSource } from './pictureSource';

/**
 * Key for images from the web: `recyclingKey` of `expo-image`, React's `key` in browsers. A recycled list row then stays
 * empty until its own image has loaded, instead of showing the previous row's. Bundled images need none.
 */
export function recyclingKey(source: PictureSource): string | undefined {
  const url = typeof source === 'object' ? source?.uri : source;
  return typeof url === 'string' && url.startsWith('http') ? url : undefined;
}
