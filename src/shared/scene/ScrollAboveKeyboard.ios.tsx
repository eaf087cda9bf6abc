import { ScrollView } from 'react-native';
import type { Props } from './ScrollAboveKeyboard';

/** On iOS the `ScrollView` itself makes space for the keyboard, and scrolls to the focused field. */
export const ScrollAboveKeyboard = (page: Props) => (
  <ScrollView keyboardShouldPersistTaps="handled" automaticallyAdjustKeyboardInsets {...page} />
);
