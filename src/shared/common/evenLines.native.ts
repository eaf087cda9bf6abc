import type { TextProps } from 'react-native';

/** Lines of like length, without a lonely last word. */
export const evenLines: TextProps = { textBreakStrategy: 'balanced', lineBreakStrategyIOS: 'push-out' };
