import { barTravel } from './barTravel';

test.each([
  ['a single page has no bar', 0, 1, undefined],
  ['the first of three pages has no bar', 0, 3, undefined],
  [
    'the third of three: from the dot before',
    2,
    3,
    [
      [1, 1],
      [1, 2],
      [2, 2],
    ],
  ],
  [
    'the first of five: extends to the second dot',
    0,
    5,
    [
      [0, 0],
      [0, 1],
      [0, 1],
    ],
  ],
  [
    'the third of five: starts where the bar of the second page ended',
    2,
    5,
    [
      [1, 2],
      [2, 2],
      [2, 3],
    ],
  ],
  [
    'the last of five: covers only its dot',
    4,
    5,
    [
      [3, 4],
      [4, 4],
      [4, 4],
    ],
  ],
  ['a page that is not in the list has no bar', -1, 5, undefined],
])('%s', (_, page, count, travel) => {
  expect(barTravel(page, count)).toEqual(travel);
});
