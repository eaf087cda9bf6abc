import { houses } from '#/shared/houses';
import { barLength } from './HouseBuilding';
import { placesOf } from './VillageMap';

const [delphinus, leonos, corvus] = houses;

test.each([
  ['Leonos', leonos, [leonos, delphinus, corvus]],
  ['Corvus', corvus, [corvus, delphinus, leonos]],
  ['Delphinus', delphinus, [delphinus, corvus, leonos]],
  ['no house', undefined, [corvus, delphinus, leonos]],
])('a member of %s sees their house in the middle', (_, own, [centre, left, right]) => {
  expect(placesOf(own)).toEqual([
    [centre, 'centre'],
    [left, 'left'],
    [right, 'right'],
  ]);
});

test.each([
  [0, 100, 0],
  [3, 100, 14],
  [50, 100, 49],
  [200, 100, 98],
  [5, 0, 0],
])('%d XP of %d fill %d points of the bar', (xp, target, length) => expect(barLength(xp, target)).toBe(length));
