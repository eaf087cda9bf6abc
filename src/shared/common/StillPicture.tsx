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

/** Browsers have a sign of their own for a picture that does not come, and never ask for it again. */
function hide({ currentTarget: picture }: Loading): void {
  picture.style.setProperty('visibility', 'hidden');
  if (!isOnline()) void whenOnline().then(() => picture.setAttribute('src', picture.src));
}

/** A browser's own picture. The one for all platforms is drawn twice before it shows, and a screen has dozens. */
export function StillPicture({ source, fit, label = '', steady, onLoad, style }: StillProps) {
  const address = typeof source === 'object' ? source?.uri : source;
  return (
    <View style={[styles.frame, style]}>
      {address && (
        <img
          src={String(address)}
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
