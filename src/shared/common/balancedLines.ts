import type { TextProps, TextStyle } from 'react-native';

/** Lines of like length, without a lonely last word. */
export const balancedLines: TextProps = { style: { textWrap: 'balance' } as TextStyle };
