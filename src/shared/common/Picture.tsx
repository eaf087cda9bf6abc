import { Image, type ImageContentFit, type ImageStyle } from 'expo-image';
import type { StyleProp } from 'react-native';
import { type PictureSource, sharpest } from './pictureSource';
import { recyclingKey } from './recyclingKey';
import { StillPicture } from './StillPicture';

interface Props {
  /** A drawn picture (`require('#/images/…')`) or the address of one. */
  source: PictureSource;
  width?: number | `${number}%`;
  height?: number | `${number}%`;
  fit?: ImageContentFit;
  /** Colours a one-coloured sign anew. */
  tint?: string;
  /** What it shows, for people who cannot see it. Decoration needs none. */
  label?: string;
  /** Stands there from the first frame: the scene before showed it in the same place, and it must not blink. */
  steady?: boolean;
  /** Milliseconds in which it fades in once it is here. */
  fade?: number;
  onLoad?: () => void;
  style?: StyleProp<ImageStyle>;
}

/** Every still picture of the app. */
export function Picture({ source, width, height, fit = 'contain', tint, label, steady, fade, onLoad, style }: Props) {
  const picture = sharpest(source);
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
      // A browser would read the name of the file.
      accessibilityLabel={label ?? ''}
      accessible={label !== undefined}
      onLoad={onLoad}
      style={look}
    />
  );
}
