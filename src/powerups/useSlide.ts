import { useState } from 'react';
import type { Sending } from './useSending';

/**
 * Stops the page from scrolling while the user drags its slide bar: `<SlideBar {...slide.bar} />`. Ignores the slide bar
 * while the form is being sent: an arrow key that is held down would confirm again.
 */
export function useSlide({ stage }: Sending, onSlid: () => void) {
  const [slides, setSlides] = useState(false);
  return {
    scrolls: !slides,
    bar: {
      onSlide: () => setSlides(true),
      onScrollEnable: (enabled: boolean) => setSlides(!enabled),
      onSlidingSuccess() {
        setSlides(false);
        if (!stage) onSlid();
      },
    },
  };
}
