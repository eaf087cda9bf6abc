import { Image } from 'expo-image';
import { Image as PlainImage } from 'react-native';
import { androidGifUrl } from './androidGifUrl';
import { recyclingKey } from './recyclingKey';
import type { StillProps } from './StillPicture';

/** A picture that only shows. */
export function StillPicture({ source, fit, label, steady, onLoad, style }: StillProps) {
  const spoken = { accessibilityLabel: label, accessible: label !== undefined };
  const gif = androidGifUrl(source);
  // The key keeps a row that a list uses anew from showing the last one's.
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
