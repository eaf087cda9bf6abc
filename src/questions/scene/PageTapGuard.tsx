import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FADE_MS, useSplashFade } from '#/shared/scene/SplashFade';
import { useTapGuard } from '#/shared/scene/useTapGuard';

/** Milliseconds in which no user can have read a question. */
const MIN_READING_MS = 500;

/** Ignores taps on a new page for a moment: they were meant for the last one. */
export function PageTapGuard({ children }: { children: ReactNode }) {
  const taps = useTapGuard(true, useSplashFade() ? FADE_MS : MIN_READING_MS);
  return (
    <View collapsable={false} style={[StyleSheet.absoluteFill, taps]}>
      {children}
    </View>
  );
}
