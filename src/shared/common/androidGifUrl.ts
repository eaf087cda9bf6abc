import { Platform } from 'react-native';
import type { PictureSource } from './pictureSource';

/**
 * URL of a GIF that Android must show with React Native's own `Image`; undefined for all others. `expo-image` corrupts
 * memory with some GIFs, which crashes the app.
 */
export function androidGifUrl(source: PictureSource): string | undefined {
  const url = typeof source === 'object' ? source?.uri : source;
  // Firebase Storage adds a token after the extension.
  const isGif = typeof url === 'string' && /^[^?#]*\.gif(?:[?#]|$)/i.test(url);
  return isGif && Platform.OS === 'android' ? url : undefined;
}
