import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FADE_MS, useSplashFade } from '#/shared/scene/SplashFade';
import { useTapGuard } from '#/shared/scene/useTapGuard';

/** Nobody has read a question sooner. */
const READING = 500;

/** A tap that was meant for the last page must not answer this one. */
export function PageTapGuard({ children }: { children: ReactNode }) {
  const taps = useTapGuard(true, useSplashFade() ? FADE_MS : READING);
  return (
    <View collapsable={false} style={[StyleSheet.absoluteFill, taps]}>
      {children}
    </View>
  );
}
