import { Image, type ImageContentFit, type ImageSource, type ImageStyle } from 'expo-image';
import type { StyleProp } from 'react-native';

interface Props {
  /** A drawn picture (`require('#/images/…')`) or the address of one. */
  source: number | string | ImageSource | null | undefined;
  width?: number | `${number}%`;
  height?: number | `${number}%`;
  fit?: ImageContentFit;
  /** Colours a one-coloured sign anew. */
  tint?: string;
  /** What it shows, for people who cannot see it. Decoration needs none. */
  label?: string;
  style?: StyleProp<ImageStyle>;
}

/** Every still picture of the app. */
export function Picture({ source, width, height, fit = 'contain', tint, label, style }: Props) {
  return (
    <Image
      source={source}
      contentFit={fit}
      tintColor={tint}
      accessibilityLabel={label}
      accessible={label !== undefined}
      style={[{ width, height }, style]}
    />
  );
}
