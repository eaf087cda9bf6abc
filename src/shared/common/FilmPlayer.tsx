import lottie, { type AnimationItem } from 'lottie-web/build/player/lottie_light';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { type Player, playPictures } from './PicturePlayer';
import { isPictureFilm } from './pictureFilm';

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

const draw = (film: object, box: Element): AnimationItem =>
  lottie.loadAnimation({ container: box, animationData: film, autoplay: false, renderer: 'svg' });

const drawnAhead = new Map<object, { item: AnimationItem; box: Element }>();

/** Has a film drawn before it shows: it is there with its page, not a moment later. */
export function drawAhead(film: object): void {
  if (drawnAhead.has(film)) return;
  const box = document.createElement('div');
  box.style.height = '100%';
  drawnAhead.set(film, { item: draw(film, box), box });
}

function takeDrawn(film: object, box: Element): AnimationItem | undefined {
  const drawn = drawnAhead.get(film);
  if (!drawn) return undefined;
  drawnAhead.delete(film);
  box.append(drawn.box);
  return drawn.item;
}

/** Plays one film over the box that holds it. */
export function FilmPlayer({ film, loop, autoPlay, speed, paused, still, onFinish, ref }: PlayerProps) {
  const box = useRef<HTMLDivElement>(null);
  const [player, setPlayer] = useState<Player>();
  const [playsAtOnce] = useState(autoPlay);
  const finish = useEffectEvent(onFinish);

  // Above the effect that ends the player: what ends with the part must not play again.
  useEffect(() => {
    if (!paused) return undefined;
    player?.pause();
    return () => player?.play();
  }, [player, paused]);
  const drawn = useRef<AnimationItem>(undefined);
  useLayoutEffect(() => {
    drawn.current = takeDrawn(film, box.current!);
  }, [film]);
  useEffect(() => {
    const start = (): Player => {
      // What never ends would keep the page busy for good.
      if (loop && !drawn.current && isPictureFilm(film)) return playPictures(film, box.current!);
      const item = drawn.current ?? draw(film, box.current!);
      drawn.current = undefined;
      item.setLoop(loop);
      // It keeps to its own 30 pictures a second, and leaves the others to the list that is being scrolled.
      item.setSubframe(!loop);
      item.addEventListener('complete', () => finish());
      return item;
    };
    const item = start();
    if (playsAtOnce) item.play();
    setPlayer(item);
    return () => item.destroy();
  }, [film, loop, playsAtOnce]);
  useEffect(() => player?.setSpeed(speed), [player, speed]);
  useEffect(() => {
    if (still !== undefined) player?.goToAndStop(still * (player.totalFrames - 1), true);
  }, [player, still]);

  useImperativeHandle(ref, () => ({
    play: () => player?.goToAndPlay(0, true),
    reset: () => player?.goToAndStop(0, true),
    pause: () => player?.pause(),
  }));
  return <div ref={box} style={fill} aria-hidden />;
}
