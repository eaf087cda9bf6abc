/** App icons, splash screen and favicon. */
import { palette as c, lighter } from '#/shared/style/palette';
import { picture } from '../kit/catalogue';
import { at, circle, gradient, rect } from '../kit/svg';
import { friend } from '../pieces/friends';

const SIZE = 1024;
const sky = () => rect(0, 0, SIZE, SIZE, 0, gradient([lighter(c.violet, 0.2), c.violet, c.deep]));
/** Harry from the chest up. A friend is drawn in a square of 200 x 200, with the middle of the face at (100, 105). */
const face = (scale: number) =>
  at(
    SIZE / 2 - 100 * scale,
    SIZE / 2 - 100 * scale,
    friend('harry', { mood: 'joy', right: 'none', left: 'none', shadow: false }),
    scale,
  );

picture(
  'phone/icon.png',
  SIZE,
  SIZE,
  () => sky() + circle(SIZE / 2, SIZE / 2, 470, c.white, { opacity: 0.1 }) + face(6.2),
  'once',
);
picture('phone/foreground.png', SIZE, SIZE, () => face(3), 'once');
picture('phone/favicon.png', 64, 64, () => at(0, 0, face(5), 64 / SIZE), 'once');
