import { barTravel } from './barTravel';

test.each([
  ['a single page has no bar', 0, 1, undefined],
  ['nor has the first of three', 0, 3, undefined],
  [
    'from the dot before to the third of three',
    2,
    3,
    [
      [1, 1],
      [1, 2],
      [2, 2],
    ],
  ],
  [
    'the first of five reaches for the second',
    0,
    5,
    [
      [0, 0],
      [0, 1],
      [0, 1],
    ],
  ],
  [
    'the third of five starts where the second ended',
    2,
    5,
    [
      [1, 2],
      [2, 2],
      [2, 3],
    ],
  ],
  [
    'the last of five rests alone',
    4,
    5,
    [
      [3, 4],
      [4, 4],
      [4, 4],
    ],
  ],
  ['a page that is not in the list has none', -1, 5, undefined],
])('%s', (_, page, count, travel) => {
  expect(barTravel(page, count)).toEqual(travel);
});
