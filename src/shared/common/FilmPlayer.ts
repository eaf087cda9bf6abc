import lottie, { type AnimationItem } from 'lottie-web/build/player/lottie_light';
import { createElement, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';

export interface FilmControls {
  /** Plays from the first frame. */
  play(): void;
  /** Back to the first frame, stopped. */
  reset(): void;
  pause(): void;
}

export interface PlayerProps {
  film: object;
  loop: boolean;
  autoPlay: boolean;
  speed: number;
  /** Waits where it is, and goes on from there. */
  paused: boolean;
  /** Stands still at this share of its length. */
  still?: number;
  onFinish: () => void;
  ref: Ref<FilmControls>;
}

const fill = { position: 'absolute', inset: 0 } as const;

/** Plays one film over the box that holds it. */
export function FilmPlayer({ film, loop, autoPlay, speed, paused, still, onFinish, ref }: PlayerProps) {
  const box = useRef<HTMLDivElement>(null);
  const [player, setPlayer] = useState<AnimationItem>();
  const first = useRef({ autoPlay, onFinish });
  first.current.onFinish = onFinish;

  // Above the effect that ends the player: what ends with the part must not play again.
  useEffect(() => {
    if (!paused) return undefined;
    player?.pause();
    return () => player?.play();
  }, [player, paused]);
  useEffect(() => {
    const { autoPlay: autoplay } = first.current;
    const item = lottie.loadAnimation({
      container: box.current!,
      animationData: film,
      autoplay,
      loop,
      renderer: 'svg',
    });
    // What never ends keeps to its own 30 pictures a second, and leaves the others to the list that is being scrolled.
    item.setSubframe(!loop);
    item.addEventListener('complete', () => first.current.onFinish());
    setPlayer(item);
    return () => item.destroy();
  }, [film, loop]);
  useEffect(() => player?.setSpeed(speed), [player, speed]);
  useEffect(() => {
    if (still !== undefined) player?.goToAndStop(still * (player.totalFrames - 1), true);
  }, [player, still]);

  useImperativeHandle(ref, () => ({
    play: () => player?.goToAndPlay(0, true),
    reset: () => player?.goToAndStop(0, true),
    pause: () => player?.pause(),
  }));
  return createElement('div', { ref: box, style: fill });
}
