import type { TextProps, TextStyle } from 'react-native';

/** Breaks a text into lines of similar length, without a single word in the last one. */
export const balancedLines: TextProps = { style: { textWrap: 'balance' } as TextStyle };
