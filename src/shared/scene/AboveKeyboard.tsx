import type { ReactNode } from 'react';
import { KeyboardAvoidingView, type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

interface Props {
  /** Colour of what stands at its foot, which goes on below an iPhone's home line. */
  foot?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A page on which something is written: it ends above the keyboard, with what stands at its foot. */
export function AboveKeyboard({ foot, style, children }: Props) {
  const below = useSafeAreaInsets().bottom;
  return (
    <KeyboardAvoidingView
      behavior="padding"
      // The keyboard covers what lies below the foot.
      keyboardVerticalOffset={foot ? -below : 0}
      style={[{ flex: 1 }, style]}
    >
      {children}
      {foot && <View style={{ height: below, backgroundColor: foot }} />}
    </KeyboardAvoidingView>
  );
}
