import LottieView, { type AnimationObject } from 'lottie-react-native';
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { PlayerProps } from './FilmPlayer';

/** The phone draws films quickly enough as they show. */
export const drawAhead = (_film: object): void => {};

export function FilmPlayer({ film, loop, autoPlay, speed, paused, still, onFinish, ref }: PlayerProps) {
  const view = useRef<LottieView>(null);
  useImperativeHandle(ref, () => ({
    play: () => view.current?.play(),
    reset: () => view.current?.reset(),
    pause: () => view.current?.pause(),
  }));
  // An iPhone plays a new film though nobody has asked it to.
  const isToWait = useEffectEvent(() => !autoPlay && still === undefined);
  useEffect(() => {
    if (isToWait()) view.current?.reset();
  }, []);
  useEffect(() => {
    const player = view.current;
    if (!paused) return undefined;
    player?.pause();
    return () => player?.resume();
  }, [paused]);
  return (
    <LottieView
      ref={view}
      source={film as AnimationObject}
      loop={loop}
      autoPlay={autoPlay}
      speed={speed}
      progress={still}
      onAnimationFinish={(stopped) => stopped || onFinish()}
      style={StyleSheet.absoluteFill}
    />
  );
}
