import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useKeyboardShown } from '#/shared/scene/hooks';

/** Answers stand lower on a tall phone: a third of the free height is above them, unless the keyboard takes it. */
export const NearThumb = ({ children }: { children: ReactNode }) => (
  <>
    <View style={{ flexGrow: useKeyboardShown() ? 0 : 1 }} />
    {children}
    <View style={{ flexGrow: 2 }} />
  </>
);
