import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useKeyboardShown } from '#/shared/scene/hooks';

/** Moves the answers down on tall screens: a third of the free height is above them, unless the keyboard is open. */
export const NearThumb = ({ children }: { children: ReactNode }) => (
  <>
    <View style={{ flexGrow: useKeyboardShown() ? 0 : 1 }} />
    {children}
    <View style={{ flexGrow: 2 }} />
  </>
);
