import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { AboveKeyboard } from './AboveKeyboard';

export interface Props extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/** Scrolling page with fields, which stay above the keyboard. */
export const ScrollAboveKeyboard = (page: Props) => (
  <AboveKeyboard>
    <ScrollView keyboardShouldPersistTaps="handled" {...page} />
  </AboveKeyboard>
);
