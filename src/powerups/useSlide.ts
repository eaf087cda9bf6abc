import { useState } from 'react';

/** Ties a slide bar to the page that it stands on, which must not scroll under the finger: `<SlideBar {...slide.bar} />`. */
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
