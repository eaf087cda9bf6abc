import { Image } from 'expo-image';
import { Image as PlainImage } from 'react-native';
import { androidGifUrl } from './androidGifUrl';
import type { PlatformPictureProps } from './PlatformPicture';
import { recyclingKey } from './recyclingKey';

/** `Picture` on phones. */
export function PlatformPicture({ source, fit, tint, label, steady, fade, onLoad, style }: PlatformPictureProps) {
  const spoken = { accessibilityLabel: label, accessible: label !== undefined };
  const gif = androidGifUrl(source);
  // The key keeps a recycled list row from showing the previous row's image.
  if (gif)
    return (
      <PlainImage key={gif} source={{ uri: gif }} onLoad={onLoad} {...spoken} style={[style, { objectFit: fit }]} />
    );
  return (
    <Image
      source={source}
      recyclingKey={recyclingKey(source)}
      contentFit={fit}
      placeholder={steady ? source : undefined}
      placeholderContentFit={fit}
      transition={fade}
      tintColor={tint}
      onLoad={onLoad}
      {...spoken}
      style={style}
    />
  );
}
