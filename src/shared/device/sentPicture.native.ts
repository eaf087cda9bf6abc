import { SaveFormat } from 'expo-image-manipulator';
import { resizePicture } from './resizePicture';
import type { sentPicture as web } from './sentPicture';

/** Enough for a close look, and quickly sent. */
const LONGEST = 2048;

const formats: Record<string, SaveFormat> = { 'image/png': SaveFormat.PNG, 'image/webp': SaveFormat.WEBP };

export const sentPicture: typeof web = async (file) => {
  // Others are no photos, and some of them move.
  if (!/^image\/(?!gif|svg)/.test(file.type)) return file;
  const picture = await resizePicture(file.uri, LONGEST, formats[file.type]);
  // Whoever cannot read the name's ending cannot read the picture.
  const name = picture.type === file.type ? file.name : file.name.replace(/\.\w+$/, '.jpg');
  return { ...file, ...picture, name };
};
