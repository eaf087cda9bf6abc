import { getImagePoint } from './points';

const coins = (count: number) => getImagePoint('coins', count);
const gems = (count: number) => getImagePoint('gems', count);

test('0 points have no picture', () => {
  expect([coins(0), getImagePoint('gems', '0')]).toEqual([undefined, undefined]);
});

test.each([
  ['gems', 3, gems(3)],
  ['gems', '2.9', gems(2)],
  ['coins', 6, coins(1)],
  ['coins', -1, coins(1)],
  ['coins', '', coins(1)],
  [undefined, undefined, coins(1)],
  ['coin', 4, coins(4)],
])('%s %s', (pointType, pointVal, picture) => {
  expect(picture).toBeDefined();
  expect(getImagePoint(pointType, pointVal)).toBe(picture);
});
