import { Image } from 'expo-image';
import type { pictureShape as web } from './pictureShape';

/** Few pixels tell it. */
const small = { maxWidth: 256, maxHeight: 256 };

/** Fetched by what shows the picture afterwards: React Native's own way would have to fetch it once more. */
export const pictureShape: typeof web = async (uri) => {
  const picture = await Image.loadAsync(uri, small);
  const shape = picture.width / picture.height;
  picture.release();
  return shape || 1;
};
