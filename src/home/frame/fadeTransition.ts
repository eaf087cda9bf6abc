import type { ViewStyle } from 'react-native';

/** CSS transition for a plain view: an animated view would catch the taps for what is below it. */
export const fadeTransition = { transitionProperty: 'opacity', transitionDuration: '300ms' } as ViewStyle;
