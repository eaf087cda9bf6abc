import { type ComponentProps, useEffect, useRef } from 'react';
import { Film, type FilmControls } from '#/shared/common/Film';
import { useTimers } from '#/shared/scene/hooks';

interface Props extends Omit<ComponentProps<typeof Film>, 'ref' | 'loop' | 'autoPlay'> {
  /** Milliseconds in which the scene shows without it. */
  wait: number;
}

/** A film that joins its scene a little later, and goes on for as long as that shows. */
export function LateFilm({ wait, ...film }: Props) {
  const controls = useRef<FilmControls>(null);
  const after = useTimers();
  useEffect(() => after(wait, () => controls.current?.play()), [after, wait]);
  return <Film ref={controls} loop {...film} />;
}
