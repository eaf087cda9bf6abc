import { Image, type ImageContentFit, type ImageStyle } from 'expo-image';
import type { StyleProp } from 'react-native';
import { type PictureSource, sourceForDensity } from './pictureSource';
import { recyclingKey } from './recyclingKey';
import { StillPicture } from './StillPicture';

interface Props {
  /** Bundled image (`require('#/images/…')`), or a URL. */
  source: PictureSource;
  width?: number | `${number}%`;
  height?: number | `${number}%`;
  fit?: ImageContentFit;
  /** New colour for a single-coloured icon. */
  tint?: string;
  /** Description for screen readers. Leave it out for decoration. */
  label?: string;
  /** Shows in the first frame, without blinking: for images that the previous scene showed in the same position. */
  steady?: boolean;
  /** Duration in milliseconds of a fade-in after loading. */
  fade?: number;
  onLoad?: () => void;
  style?: StyleProp<ImageStyle>;
}

/** Base of all images. */
export function Picture({ source, width, height, fit = 'contain', tint, label, steady, fade, onLoad, style }: Props) {
  const picture = sourceForDensity(source);
  const look = [{ width, height }, style];
  if (!tint && !fade) {
    return <StillPicture source={picture} fit={fit} label={label} steady={steady} onLoad={onLoad} style={look} />;
  }
  return (
    <Image
      source={picture}
      recyclingKey={recyclingKey(picture)}
      contentFit={fit}
      placeholder={steady ? picture : undefined}
      placeholderContentFit={fit}
      transition={fade}
      tintColor={tint}
      // Without it, screen readers in browsers read the file name.
      accessibilityLabel={label ?? ''}
      accessible={label !== undefined}
      onLoad={onLoad}
      style={look}
    />
  );
}
