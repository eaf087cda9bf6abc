import type { ImageSource } from 'expo-image';
import { inlineIcons } from './inlineIcons';
import { hasOneSize } from './pictureSizes';

export type PictureSource = number | string | ImageSource | null | undefined;

const scale = Math.min(3, Math.ceil(globalThis.devicePixelRatio ?? 1));

/** A build adds a hash to the name. */
const nameOf = (file: string) => /([\w-]+)(\.[\da-f]{32})?\.png$/.exec(file)?.[1] ?? '';

/** The browser is given a drawn picture in its smallest size only; this names the size that fits the screen. */
export function sharpest(source: PictureSource): PictureSource {
  const file = typeof source === 'object' ? source?.uri : undefined;
  if (!file?.startsWith('/assets/')) return source;
  const inline = inlineIcons[nameOf(file)];
  if (inline) return inline;
  if (scale === 1 || hasOneSize(file)) return source;
  return file.replace(/\.\w+$/, `@${scale}x$&`);
}

/** Where a browser finds it. */
export function urlOf(source: PictureSource): string {
  const picture = sharpest(source);
  return String(typeof picture === 'object' ? picture?.uri : picture);
}
