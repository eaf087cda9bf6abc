import { Image } from 'expo-image';
import { recyclingKey } from './recyclingKey';
import type { StillProps } from './StillPicture';

/** A picture that only shows. */
export const StillPicture = ({ source, fit, label, steady, style }: StillProps) => (
  <Image
    source={source}
    recyclingKey={recyclingKey(source)}
    contentFit={fit}
    placeholder={steady ? source : undefined}
    placeholderContentFit={fit}
    accessibilityLabel={label}
    accessible={label !== undefined}
    style={style}
  />
);
