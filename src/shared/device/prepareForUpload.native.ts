import { SaveFormat } from 'expo-image-manipulator';
import type { prepareForUpload as web } from './prepareForUpload';
import { resizePicture } from './resizePicture';

/** Longest side in pixels: detailed enough to zoom in, small enough for a quick upload. */
const LONGEST = 2048;

const formats: Record<string, SaveFormat> = { 'image/png': SaveFormat.PNG, 'image/webp': SaveFormat.WEBP };

export const prepareForUpload: typeof web = async (file) => {
  // GIF and SVG aren't photos, and may be animated.
  if (!/^image\/(?!gif|svg)/.test(file.type)) return file;
  const picture = await resizePicture(file.uri, LONGEST, formats[file.type]);
  // The image was converted to JPEG, so its name needs that extension.
  const name = picture.type === file.type ? file.name : file.name.replace(/\.\w+$/, '.jpg');
  return { ...file, ...picture, name };
};
