import type { TransformsStyle } from 'react-native';

/** Milliseconds after which the view has moved in, starts to move out, and is hidden again. */
const [SHOWN_MS, LEAVES_MS, HIDDEN_MS] = [200, 2000, 2120];

/** Style for an animated view that moves in, stays for two seconds and moves out again. */
export function slideInAndOut(hidden: TransformsStyle['transform'], shown: TransformsStyle['transform']) {
  return {
    animationName: {
      '0%': { transform: hidden },
      [`${(100 * SHOWN_MS) / HIDDEN_MS}%`]: { transform: shown },
      [`${(100 * LEAVES_MS) / HIDDEN_MS}%`]: { transform: shown },
      '100%': { transform: hidden },
    },
    animationDuration: HIDDEN_MS,
    animationTimingFunction: 'ease-in',
    animationFillMode: 'both',
  } as const;
}
