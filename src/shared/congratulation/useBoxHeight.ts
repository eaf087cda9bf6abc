import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useSceneHeight, useTallScreenTopPadding } from '#/shared/scene/windowHeight';

const TITLE = 76;

/** Height of the button at the bottom with its margins. */
export const FOOT = 103;

/**
 * Height of the box with the award: what the header, the texts and the button leave, within limits. The view around the
 * texts needs `onLayout={measureTexts}`.
 */
export function useBoxHeight(header: number) {
  const [texts, setTexts] = useState(190);
  const room = useSceneHeight() - useTallScreenTopPadding() - header - TITLE - FOOT - texts;
  return {
    boxHeight: Math.min(256, Math.max(90, room)),
    measureTexts: ({ nativeEvent }: LayoutChangeEvent) => setTexts(nativeEvent.layout.height),
  };
}
