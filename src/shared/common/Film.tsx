import {
  type Ref,
  useContext,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { type DimensionValue, type StyleProp, View, type ViewStyle } from 'react-native';
import { SceneHasArrived } from '#/app/router/sceneId';
import { useIsSeen } from '#/shared/scene/hooks';
import type { FilmControls, FilmPlayer } from './FilmPlayer';
import { useAnimate } from './useAnimate';

export type { FilmControls };

/** How long the still picture stands for a film that plays once. */
const stillTime = 500;

/** `() => import('#/animations/coin-1.json')` */
export type FilmSource = () => Promise<{ default: object }>;

interface Loaded {
  film: object;
  Player: typeof FilmPlayer;
}

/** Films that have been read show with the part that holds them. */
const known = new WeakMap<FilmSource, Loaded>();

async function read(load: FilmSource) {
  const [{ default: film }, { FilmPlayer: Player, drawAhead }] = await Promise.all([load(), import('./FilmPlayer')]);
  const loaded: Loaded = { film, Player };
  known.set(load, loaded);
  return { loaded, drawAhead };
}

/** Reads and draws a film that is about to show: `filmAhead(friend.idle)`. Without it the film comes a moment later. */
export const filmAhead = (load: FilmSource): Promise<void> =>
  read(load).then(
    ({ loaded, drawAhead }) => drawAhead(loaded.film),
    () => undefined,
  );

interface Props {
  /** Read once: another film is another `key`. */
  load: FilmSource;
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

/**
 * A drawn film. With animations switched off it shows a still picture of itself. One that plays over and over waits while
 * another scene covers it or the app is away.
 */
export function Film({ load, loop = false, autoPlay = false, speed = 1, width, height, onFinish, style, ref }: Props) {
  const animate = useAnimate();
  const seen = useIsSeen();
  const arrived = useContext(SceneHasArrived);
  const [source] = useState(() => load);
  const [loaded, setLoaded] = useState(() => known.get(load));
  const [broken, setBroken] = useState(false);
  const [runs, setRuns] = useState(autoPlay ? 1 : 0);
  const [runsOver, setRunsOver] = useState(0);
  const player = useRef<FilmControls>(null);
  const finish = () => onFinish?.();
  const finishStill = useEffectEvent(finish);

  useLayoutEffect(() => {
    if (loaded) return;
    read(source).then(
      (film) => setLoaded(film.loaded),
      () => setBroken(true),
    );
  }, [source, loaded]);

  const moves = animate && !broken;
  useEffect(() => {
    if (moves || loop || runs === 0) return undefined;
    const timer = setTimeout(() => {
      setRunsOver(runs);
      finishStill();
    }, stillTime);
    return () => clearTimeout(timer);
  }, [moves, loop, runs]);

  useImperativeHandle(ref, () => ({
    play() {
      setRuns(runs + 1);
      if (moves) player.current?.play();
    },
    reset() {
      setRuns(0);
      setRunsOver(0);
      player.current?.reset();
    },
    pause: () => player.current?.pause(),
  }));

  const started = runs > 0;
  // Many films begin and end empty: the middle shows what they are about.
  const still = !started ? 0 : runsOver === runs ? 1 : 0.5;
  return (
    <View aria-busy={!loaded && !broken} style={[{ width, height, pointerEvents: 'none' }, style]}>
      {loaded && (
        <loaded.Player
          key={String(moves)}
          ref={player}
          film={loaded.film}
          loop={loop}
          speed={speed}
          autoPlay={moves && started}
          paused={moves && started && !(loop ? seen : arrived)}
          still={moves ? undefined : still}
          onFinish={finish}
        />
      )}
    </View>
  );
}
