import type { ImageContentFit, ImageStyle } from 'expo-image';
import type { SyntheticEvent } from 'react';
import { type StyleProp, StyleSheet, View } from 'react-native';
import { isOnline, whenOnline } from '#/shared/device/connection';
import type { PictureSource } from './pictureSource';

export interface StillProps {
  source: PictureSource;
  fit: ImageContentFit;
  label?: string;
  steady?: boolean;
  onLoad?: () => void;
  style: StyleProp<ImageStyle>;
}

type Loading = SyntheticEvent<HTMLImageElement>;
const show = ({ currentTarget }: Loading) => currentTarget.style.removeProperty('visibility');

/** Hides the browser's icon for broken images. Browsers never retry, so this does when the device is online again. */
function hide({ currentTarget: picture }: Loading): void {
  picture.style.setProperty('visibility', 'hidden');
  if (!isOnline()) void whenOnline().then(() => picture.setAttribute('src', picture.src));
}

/** Plain `<img>`, because `expo-image` renders twice before an image shows, and a screen has dozens. */
export function StillPicture({ source, fit, label = '', steady, onLoad, style }: StillProps) {
  const url = typeof source === 'object' ? source?.uri : source;
  return (
    <View style={[styles.frame, style]}>
      {url && (
        <img
          src={String(url)}
          alt={label}
          decoding={steady ? 'sync' : 'auto'}
          onLoad={(loading) => {
            show(loading);
            onLoad?.();
          }}
          onError={hide}
          style={{ position: 'absolute', width: '100%', height: '100%', objectFit: fit }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
