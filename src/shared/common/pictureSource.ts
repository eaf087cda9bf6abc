import type { ImageSource } from 'expo-image';
import { inlineIcons } from './inlineIcons';
import { hasOneSize } from './pictureSizes';

export type PictureSource = number | string | ImageSource | null | undefined;

const scale = Math.min(3, Math.ceil(globalThis.devicePixelRatio ?? 1));

/** A build adds a hash to the name. */
const nameOf = (file: string) => /([\w-]+)(\.[\da-f]{32})?\.png$/.exec(file)?.[1] ?? '';

/**
 * Returns the version of a bundled image that fits the screen's pixel density. Browsers would always get the smallest
 * one.
 */
export function sourceForDensity(source: PictureSource): PictureSource {
  const file = typeof source === 'object' ? source?.uri : undefined;
  if (!file?.startsWith('/assets/')) return source;
  const inline = inlineIcons[nameOf(file)];
  if (inline) return inline;
  if (scale === 1 || hasOneSize(file)) return source;
  return file.replace(/\.\w+$/, `@${scale}x$&`);
}

/** URL of an image in browsers. */
export function urlOf(source: PictureSource): string {
  const picture = sourceForDensity(source);
  return String(typeof picture === 'object' ? picture?.uri : picture);
}
