import { isReading } from '#/shared/reading/underWay';

/** A scene that still lacks a picture by then shows with what it has. */
const LONGEST = 1000;

/** What the cloud tells in this time is there with the scene; for more, the scene says that it is waiting. */
const ANSWER = 300;

const sheet = document.createElement('style');
sheet.textContent = '[data-arriving] *{animation-play-state:paused!important}';
document.head.append(sheet);

/** The browser tells of a new size with the next frame, also of one that has not changed. */
const nextFrame = (part: Element): Promise<void> =>
  new Promise((resolve) => {
    const frame = new ResizeObserver(() => {
      frame.disconnect();
      resolve();
    });
    frame.observe(part);
  });

function isInSight(part: Element): boolean {
  const { top, bottom, left, right } = part.getBoundingClientRect();
  return bottom > 0 && right > 0 && top < window.innerHeight && left < window.innerWidth;
}

const inSight = <E extends Element>(scene: Element, kind: string): E[] =>
  [...scene.querySelectorAll<E>(kind)].filter(isInSight);

const after = (ms: number, act: () => void) => setTimeout(act, ms);

/** Ends when all that can be seen of a scene is there to be drawn, or when that takes too long. */
export async function whenWhole(scene: HTMLElement): Promise<void> {
  const waits = { forPictures: true, forAnswers: true };
  let give = () => {};
  const late = new Promise<void>((resolve) => {
    give = resolve;
  });
  const timers = [
    after(ANSWER, () => {
      waits.forAnswers = false;
    }),
    after(LONGEST, () => {
      waits.forPictures = false;
      give();
    }),
  ];
  const all = async () => {
    const drawn = new Set<string>();
    while (waits.forPictures) {
      // Some parts know only then how large they are, and what they hold.
      await nextFrame(scene);
      if ((waits.forAnswers && isReading()) || inSight(scene, '[aria-busy=true]').length > 0) continue;
      const pictures = inSight<HTMLImageElement>(scene, 'img').filter(({ src }) => !drawn.has(src));
      if (pictures.length === 0 && document.fonts.status === 'loaded') return;
      await document.fonts.ready;
      await Promise.all(pictures.map((picture) => picture.decode().catch(() => undefined)));
      for (const { src } of pictures) drawn.add(src);
    }
  };
  // An entrance is for those who see it.
  scene.dataset.arriving = '';
  await Promise.race([all(), late]);
  delete scene.dataset.arriving;
  timers.forEach(clearTimeout);
}
