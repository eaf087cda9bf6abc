import { useState } from 'react';

/** Stops the page from scrolling while the user drags its slide bar: `<SlideBar {...slide.bar} />`. */
export function useSlide(onSlid: () => void) {
  const [slides, setSlides] = useState(false);
  return {
    scrolls: !slides,
    bar: {
      onSlide: () => setSlides(true),
      onScrollEnable: (enabled: boolean) => setSlides(!enabled),
      onSlidingSuccess() {
        setSlides(false);
        onSlid();
      },
    },
  };
}
