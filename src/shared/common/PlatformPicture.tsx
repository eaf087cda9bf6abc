import type { ImageContentFit, ImageStyle } from 'expo-image';
import { type SyntheticEvent, useId } from 'react';
import { type StyleProp, StyleSheet, View } from 'react-native';
import { isOnline, whenOnline } from '#/shared/device/connection';
import type { PictureSource } from './pictureSource';
import { recyclingKey } from './recyclingKey';

/** See `Picture`. */
export interface PlatformPictureProps {
  source: PictureSource;
  fit: ImageContentFit;
  tint?: string;
  label?: string;
  steady?: boolean;
  fade?: number;
  onLoad?: () => void;
  style: StyleProp<ImageStyle>;
}

type Loading = SyntheticEvent<HTMLImageElement>;

function show({ currentTarget: { style } }: Loading): void {
  style.removeProperty('visibility');
  if (style.opacity) style.opacity = '1';
}

/** Hides the browser's icon for broken images. Browsers never retry, so this does when the device is online again. */
function hide({ currentTarget: picture }: Loading): void {
  picture.style.setProperty('visibility', 'hidden');
  if (!isOnline()) void whenOnline().then(() => picture.setAttribute('src', picture.src));
}

/** SVG filter that replaces all colours of an image. */
const TintFilter = ({ id, color }: { id: string; color: string }) => (
  <svg width={0} height={0} style={{ position: 'absolute' }}>
    <filter id={id}>
      <feFlood floodColor={color} />
      <feComposite in2="SourceAlpha" operator="atop" />
    </filter>
  </svg>
);

/**
 * `Picture` in browsers. Plain `<img>`, because `expo-image` would add 10 KB to the first download, and renders twice
 * before an image shows.
 */
export function PlatformPicture({ source, fit, tint, label = '', steady, fade, onLoad, style }: PlatformPictureProps) {
  const url = typeof source === 'object' ? source?.uri : source;
  const filter = useId();
  return (
    <View style={[styles.frame, style]}>
      {tint && <TintFilter id={filter} color={tint} />}
      {url && (
        <img
          key={recyclingKey(source)}
          src={String(url)}
          alt={label}
          decoding={steady ? 'sync' : 'auto'}
          onLoad={(loading) => {
            show(loading);
            onLoad?.();
          }}
          onError={hide}
          style={{
            position: 'absolute',
            width: '100%',
            height: '100%',
            objectFit: fit,
            ...(tint && { filter: `url(#${filter})` }),
            ...(fade && { opacity: 0, transition: `opacity ${fade}ms` }),
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
