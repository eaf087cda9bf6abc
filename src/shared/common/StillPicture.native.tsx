import { Image } from 'expo-image';
import { Image as PlainImage } from 'react-native';
import { androidGifUrl } from './androidGifUrl';
import { recyclingKey } from './recyclingKey';
import type { StillProps } from './StillPicture';

/** An image without `tint` and `fade`, see `Picture`. */
export function StillPicture({ source, fit, label, steady, onLoad, style }: StillProps) {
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
      onLoad={onLoad}
      {...spoken}
      style={style}
    />
  );
}
