import type { TransformsStyle } from 'react-native';

/** Milliseconds until it stands, until it leaves, and until it is gone. */
const [STANDS, LEAVES, GONE] = [200, 2000, 2120];

/** For something that comes out of hiding, stays for two seconds and goes back: an animated view's style. */
export function slideInAndOut(hidden: TransformsStyle['transform'], shown: TransformsStyle['transform']) {
  return {
    animationName: {
      '0%': { transform: hidden },
      [`${(100 * STANDS) / GONE}%`]: { transform: shown },
      [`${(100 * LEAVES) / GONE}%`]: { transform: shown },
      '100%': { transform: hidden },
    },
    animationDuration: GONE,
    animationTimingFunction: 'ease-in',
    animationFillMode: 'both',
  } as const;
}
