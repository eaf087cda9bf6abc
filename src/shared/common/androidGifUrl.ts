import { Platform } from 'react-native';
import type { PictureSource } from './pictureSource';

/**
 * The address of a GIF that React Native itself has to show. The other player writes past its memory for some of them, and
 * closes the Androids of all who see the picture.
 */
export function androidGifUrl(source: PictureSource): string | undefined {
  const address = typeof source === 'object' ? source?.uri : source;
  // The cloud's storage adds a key behind the ending.
  const isGif = typeof address === 'string' && /^[^?#]*\.gif(?:[?#]|$)/i.test(address);
  return isGif && Platform.OS === 'android' ? address : undefined;
}
