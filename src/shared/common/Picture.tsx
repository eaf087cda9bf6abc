import type { ImageContentFit, ImageStyle } from 'expo-image';
import type { StyleProp } from 'react-native';
import { PlatformPicture } from './PlatformPicture';
import { type PictureSource, sourceForDensity } from './pictureSource';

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
export const Picture = ({ source, width, height, fit = 'contain', style, ...others }: Props) => (
  <PlatformPicture source={sourceForDensity(source)} fit={fit} style={[{ width, height }, style]} {...others} />
);
