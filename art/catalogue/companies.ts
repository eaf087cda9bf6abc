/** The demo company's logos. */
import { palette } from '#/shared/style/palette';
import { cloudPicture } from '../kit/catalogue';
import { circle, words } from '../kit/svg';

cloudPicture(
  'companies/demo@3x.png',
  184,
  40,
  () =>
    circle(14, 15, 9, palette.white) +
    circle(27, 15, 9, palette.white, { opacity: 0.6 }) +
    circle(20.5, 26, 9, palette.white, { opacity: 0.8 }) +
    words(46, 26.5, 'Demo Company', 18, palette.white, { anchor: 'start' }),
);
