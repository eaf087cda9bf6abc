import type { ReactNode } from 'react';
import { KeyboardAvoidingView, type StyleProp, type ViewStyle } from 'react-native';

/** A page on which something is written: it ends above the keyboard, with what stands at its foot. */
export const AboveKeyboard = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <KeyboardAvoidingView behavior="padding" style={[{ flex: 1 }, style]}>
    {children}
  </KeyboardAvoidingView>
);
