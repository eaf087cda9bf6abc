import type { ReactNode } from 'react';
import { View } from 'react-native';

/** Answers stand lower on a tall phone: a third of the free height is above them. */
export const NearThumb = ({ children }: { children: ReactNode }) => (
  <>
    <View style={{ flexGrow: 1 }} />
    {children}
    <View style={{ flexGrow: 2 }} />
  </>
);
