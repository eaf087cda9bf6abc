import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { AboveKeyboard } from './AboveKeyboard';

export interface Props extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/** A page with fields, all of which scrolls: what is written in stays clear of the keyboard. */
export const ScrollAboveKeyboard = (page: Props) => (
  <AboveKeyboard>
    <ScrollView keyboardShouldPersistTaps="handled" {...page} />
  </AboveKeyboard>
);
