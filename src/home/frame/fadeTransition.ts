import type { ViewStyle } from 'react-native';

/** A plain view that fades: an animated one would take the taps of what lies below it. */
export const fadeTransition = { transitionProperty: 'opacity', transitionDuration: '300ms' } as ViewStyle;
