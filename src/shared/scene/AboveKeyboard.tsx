import type { ReactNode } from 'react';
import { KeyboardAvoidingView, type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

interface Props {
  /** Colour of a bar at the bottom. The bar then continues behind the iPhone's home indicator. */
  foot?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Ends above the open keyboard, for a page with a text field and perhaps a bar at its bottom. */
export function AboveKeyboard({ foot, style, children }: Props) {
  const bottomInset = useSafeAreaInsets().bottom;
  return (
    <KeyboardAvoidingView
      behavior="padding"
      // The keyboard also covers the area of the home indicator.
      keyboardVerticalOffset={foot ? -bottomInset : 0}
      style={[{ flex: 1 }, style]}
    >
      {children}
      {foot && <View style={{ height: bottomInset, backgroundColor: foot }} />}
    </KeyboardAvoidingView>
  );
}
