import { lazy, type Ref, Suspense, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type DimensionValue, type StyleProp, View, type ViewStyle } from 'react-native';
import type { FilmControls } from './FilmPlayer';
import { useAnimate } from './useAnimate';

export type { FilmControls };

const FilmPlayer = lazy(() => import('./FilmPlayer').then((module) => ({ default: module.FilmPlayer })));

/** How long the still picture stands for a film that would have ended. */
const stillTime = 500;

interface Props {
  /** `() => import('#/animations/NAME.json')`. Read once: another film is another `key`. */
  load: () => Promise<{ default: object }>;
  loop?: boolean;
  autoPlay?: boolean;
  speed?: number;
  width?: DimensionValue;
  height?: DimensionValue;
  /** The film has run to its end. Comes too when animations are switched off or the film cannot be read. */
  onFinish?: () => void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<FilmControls>;
}

/** A drawn film. With animations switched off it shows a still picture of itself. */
export function Film({ load, loop = false, autoPlay = false, speed = 1, width, height, onFinish, style, ref }: Props) {
  const animate = useAnimate();
  const [film, setFilm] = useState<object>();
  const [broken, setBroken] = useState(false);
  const [runs, setRuns] = useState(autoPlay ? 1 : 0);
  const player = useRef<FilmControls>(null);
  const latest = useRef({ load, onFinish });
  latest.current = { load, onFinish };
  const finish = () => latest.current.onFinish?.();

  useEffect(() => {
    latest.current.load().then(
      (module) => setFilm(module.default),
      () => setBroken(true),
    );
  }, []);

  const moves = animate && !broken;
  useEffect(() => {
    if (moves || loop || runs === 0) return undefined;
    const timer = setTimeout(() => latest.current.onFinish?.(), stillTime);
    return () => clearTimeout(timer);
  }, [moves, loop, runs]);

  useImperativeHandle(ref, () => ({
    play() {
      setRuns(runs + 1);
      if (moves) player.current?.play();
    },
    reset() {
      setRuns(0);
      player.current?.reset();
    },
    pause: () => player.current?.pause(),
  }));

  const started = runs > 0;
  const restingFrame = loop ? 0.5 : 1;
  return (
    <View style={[{ width, height, pointerEvents: 'none' }, style]}>
      {film && (
        <Suspense>
          <FilmPlayer
            key={String(moves)}
            ref={player}
            film={film}
            loop={loop}
            speed={speed}
            autoPlay={moves && started}
            still={moves ? undefined : started ? restingFrame : 0}
            onFinish={finish}
          />
        </Suspense>
      )}
    </View>
  );
}
