import type { CoolDownTexts } from '../CoolDown';
import type { Landscape } from '../PowerUpPage';
import type { TitleTexts } from '../Title';

export const title: TitleTexts = [
  ['Give', 'ให้'],
  [['+1 gem', '1 เพชร']],
  ['to your top performers', 'แก่พนักงานคนเก่งของคุณ'],
];

export const landscape: Landscape = {
  color: '#5B0127',
  sky: require('#/images/power_up/1gem_give_page/bg1gem.png'),
  trees: require('#/images/power_up/1gem_give_page/tree1gem.png'),
  floats: () => import('#/animations/power-gem-float.json'),
};

export const coolDown: CoolDownTexts = {
  line: ['This power-up has a 30-day cool-down period', 'พลังพิเศษนี้จะใช้เวลา 30 วัน จึงจะใช้ได้อีกครั้ง'],
  detail: ['The +1 gem power-up has a 30-day cool-down period.', 'พลังพิเศษ +1 เพชรนี้ ต้องรอ 30 วันจึงจะสามารถใช้ได้อีกครั้ง'],
  dim: 'rgba(91, 0, 38, 0.8)',
};
