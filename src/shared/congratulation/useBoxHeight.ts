import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useSceneHeight, useTallScreenTopPadding } from '#/shared/scene/windowHeight';

const TITLE = 76;

/** Height of the button at the bottom with its margins. */
export const FOOT = 103;

const FULL_HEIGHT = 256;
const MIN_HEIGHT = 90;

/** Scenes of this height show the box at full height: there a long text scrolls. */
const TALL_SCENE = 736;

/**
 * Height of the box with the award. On short screens it's what the header, the texts and the button leave, within
 * limits. The view around the texts needs `onLayout={measureTexts}`.
 */
export function useBoxHeight(header: number) {
  const [texts, setTexts] = useState(190);
  const scene = useSceneHeight();
  const room = scene - useTallScreenTopPadding() - header - TITLE - FOOT - texts;
  return {
    boxHeight: scene >= TALL_SCENE ? FULL_HEIGHT : Math.min(FULL_HEIGHT, Math.max(MIN_HEIGHT, room)),
    measureTexts: ({ nativeEvent }: LayoutChangeEvent) => setTexts(nativeEvent.layout.height),
  };
}
