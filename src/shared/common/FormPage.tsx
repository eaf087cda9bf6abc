import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { AboveKeyboard } from '#/shared/scene/AboveKeyboard';

export interface FormPageProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/** A page with fields, all of which scrolls: what is written in stays clear of the keyboard. */
export const FormPage = (page: FormPageProps) => (
  <AboveKeyboard>
    <ScrollView keyboardShouldPersistTaps="handled" {...page} />
  </AboveKeyboard>
);
