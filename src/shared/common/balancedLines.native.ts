import type { TextProps } from 'react-native';

/** Lines of like length, without a lonely last word. */
export const balancedLines: TextProps = { textBreakStrategy: 'balanced', lineBreakStrategyIOS: 'push-out' };
