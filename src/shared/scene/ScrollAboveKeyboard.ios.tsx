import { ScrollView } from 'react-native';
import type { Props } from './ScrollAboveKeyboard';

/** An iPhone's list makes room by itself, and brings the field into sight. */
export const ScrollAboveKeyboard = (page: Props) => (
  <ScrollView keyboardShouldPersistTaps="handled" automaticallyAdjustKeyboardInsets {...page} />
);
