import type { TextProps } from 'react-native';

/** Breaks a text into lines of similar length, without a single word in the last one. */
export const balancedLines: TextProps = { textBreakStrategy: 'balanced', lineBreakStrategyIOS: 'push-out' };
