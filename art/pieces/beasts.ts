/** The heads of the three houses, for crests, flags and badges; drawn round 0,0 and about 100 wide. */
import { palette as c, deeper, type HouseName, house, lighter } from '#/shared/style/palette';
import { at, circle, ellipse, gradient, line, path } from '../kit/svg';
import { openEye } from './friends';

/** eyes and cheeks in the style of the friends */
const look = (apart: number, y: number) =>
  at(-apart, y, openEye(0, 0), 0.95) +
  at(apart, y, openEye(0, 0), 0.95) +
  ellipse(-apart - 8, y + 14, 6.5, 4.2, c.blush, { opacity: 0.85 }) +
  ellipse(apart + 8, y + 14, 6.5, 4.2, c.blush, { opacity: 0.85 });

const lion = () => {
  const { light, main } = house.leonos;
  const [mane, dark] = ['#E07B1C', '#C4590F'];
  const lock = (i: number) =>
    at(0, 0, path('M-12 -28Q-11 -52 0 -57Q11 -52 12 -28Z', i % 2 ? dark : mane), 1, (i * 360) / 14 + 12);
  const ear = (x: number) => circle(x, -27, 11, main) + circle(x, -26, 5.5, mane);
  return (
    Array.from({ length: 14 }, (_, i) => lock(i)).join('') +
    circle(0, 0, 38, mane) +
    ear(-25) +
    ear(25) +
    path(
      'M0 -34C22 -34 34 -18 33 2C32 23 18 36 0 36C-18 36 -32 23 -33 2C-34 -18 -22 -34 0 -34Z',
      gradient([light, main]),
    ) +
    look(15, -4) +
    ellipse(-7.5, 17, 10.5, 9.5, '#FFF3CF') +
    ellipse(7.5, 17, 10.5, 9.5, '#FFF3CF') +
    path('M-7 7Q0 3.500 7 7Q6 14 0 16Q-6 14 -7 7Z', '#6B1D3F') +
    line('M0 15V19M0 19Q-5 25 -10 21M0 19Q5 25 10 21', '#6B1D3F', 2.6) +
    path('M-7 -33.500Q0 -20 7 -33.500Z', mane)
  );
};

const raven = () => {
  const [feather, dark, mask] = ['#5B4B94', '#3A2E68', '#B9A9EA'];
  const plume = (x: number, y: number, turn: number, size = 1) =>
    at(x, y, path('M-8 4Q-10 -18 0 -28Q10 -18 8 4Z', dark), size, turn);
  return (
    plume(-12, -36, -34, 0.9) +
    plume(12, -36, 34, 0.9) +
    plume(0, -38, 0, 1.05) +
    plume(-38, 24, -128, 0.8) +
    plume(38, 24, 128, 0.8) +
    plume(-28, 34, -150, 0.72) +
    plume(28, 34, 150, 0.72) +
    path(
      'M0 -46C30 -46 47 -24 47 2C47 30 28 46 0 46C-28 46 -47 30 -47 2C-47 -24 -30 -46 0 -46Z',
      gradient([feather, dark]),
    ) +
    path('M0 -16C6 -30 36 -30 37 -4C38 22 20 37 0 37C-20 37 -38 22 -37 -4C-36 -30 -6 -30 0 -16Z', mask) +
    ellipse(-20, -36, 12, 5, c.white, { opacity: 0.22, transform: 'rotate(-28 -20 -36)' }) +
    look(18, -5) +
    path('M-13 12Q0 18 13 12Q8 30 0 31Q-8 30 -13 12Z', '#D97A0B') +
    path('M0 -3C8 -3 16 8 16 12Q8 20 0 25Q-8 20 -16 12C-16 8 -8 -3 0 -3Z', gradient(['#FFD95C', '#FFB01F'])) +
    circle(-4, 5, 1.5, '#B9690F') +
    circle(4, 5, 1.5, '#B9690F')
  );
};

const dolphin = () => {
  const { light, main, dark } = house.delphinus;
  const fin = (x: number) =>
    path(`M${x * 40} 12C${x * 62} 14 ${x * 62} 34 ${x * 54} 42C${x * 50} 32 ${x * 42} 30 ${x * 34} 30Z`, dark);
  return (
    path('M-13 -36C-8 -50 2 -59 17 -60C11 -52 13 -44 18 -34Z', deeper(main, 0.4)) +
    fin(-1) +
    fin(1) +
    path(
      'M0 -46C30 -46 47 -26 47 2C47 30 28 46 0 46C-28 46 -47 30 -47 2C-47 -26 -30 -46 0 -46Z',
      gradient([light, main]),
    ) +
    path('M0 8C14 -4 38 0 44 14C38 36 22 46 0 46C-22 46 -38 36 -44 14C-38 0 -14 -4 0 8Z', '#E9F7FF') +
    ellipse(-20, -32, 13, 6, c.white, { opacity: 0.4, transform: 'rotate(-30 -20 -32)' }) +
    look(23, -5) +
    path(
      'M0 1C13 1 22 9 22 18C22 27 12 32 0 32C-12 32 -22 27 -22 18C-22 9 -13 1 0 1Z',
      gradient([lighter(light, 0.25), light]),
    ) +
    line('M-16 20Q0 30 16 20', dark, 3) +
    ellipse(-7, 9, 5, 2.4, c.white, { opacity: 0.5 })
  );
};

export const beast: Record<HouseName, () => string> = { leonos: lion, corvus: raven, delphinus: dolphin };
