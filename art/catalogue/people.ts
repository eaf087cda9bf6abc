/** Portraits of the demo company, in the order of its roster: person-01.png is the first. */
import { cloudPicture } from '../kit/catalogue';
import { at, desaturated } from '../kit/svg';
import { type Looks, portrait } from '../pieces/people';

const looks: Looks[] = [
  ['bob', 'grey', 'fair', 'glasses'],
  ['side', 'grey', 'tan', 'glasses'],
  ['wavy', 'dark', 'brown', 'earrings'],
  ['side', 'brown', 'fair', 'stubble'],
  ['long', 'auburn', 'fair', 'freckles'],
  ['long', 'black', 'light'],
  ['curly', 'blond', 'fair'],
  ['short', 'black', 'tan'],
  ['bun', 'black', 'light', 'glasses'],
  ['pony', 'blond', 'fair'],
  ['scarf', 'rose', 'tan'],
  ['curly', 'dark', 'brown', 'earrings'],
  ['bob', 'black', 'light', 'round'],
  ['spiky', 'auburn', 'fair', 'freckles'],
  ['spiky', 'black', 'tan'],
  ['short', 'black', 'light', 'round'],
  ['bun', 'auburn', 'fair', 'earrings'],
  ['crop', 'black', 'tan', 'beard'],
  ['curly', 'black', 'brown', 'stubble'],
  ['pony', 'black', 'light'],
  ['short', 'blond', 'fair', 'beard'],
  ['long', 'dark', 'tan', 'earrings'],
  ['bob', 'black', 'fair'],
  ['side', 'dark', 'fair', 'glasses'],
  ['wavy', 'black', 'tan'],
  ['scarf', 'sky', 'light', 'glasses'],
  ['long', 'brown', 'light'],
  ['crop', 'black', 'tan', 'moustache'],
  ['bob', 'blond', 'fair', 'glasses'],
  ['bun', 'dark', 'light'],
  ['side', 'black', 'tan', 'round'],
  ['curly', 'brown', 'light'],
  ['balding', 'grey', 'fair', 'beard'],
  ['pony', 'dark', 'tan', 'earrings'],
  ['short', 'black', 'brown', 'beard'],
  ['wavy', 'brown', 'tan'],
  ['side', 'black', 'light'],
  ['pony', 'auburn', 'fair', 'round'],
  ['long', 'black', 'light', 'glasses'],
  ['spiky', 'brown', 'fair'],
  ['wavy', 'dark', 'light', 'earrings'],
  ['crop', 'brown', 'fair', 'stubble'],
  ['scarf', 'mint', 'tan'],
  ['spiky', 'black', 'tan', 'glasses'],
  ['long', 'blond', 'light', 'earrings'],
  ['curly', 'auburn', 'fair', 'glasses'],
  ['balding', 'white', 'tan', 'glasses'],
  ['bob', 'black', 'light', 'earrings'],
  ['bun', 'black', 'tan'],
  ['crop', 'black', 'deep', 'beard'],
  ['wavy', 'blond', 'fair', 'glasses'],
  ['bob', 'grey', 'tan'],
  ['side', 'grey', 'brown', 'moustache'],
  ['short', 'black', 'tan', 'stubble'],
  ['curly', 'black', 'deep', 'earrings'],
  ['spiky', 'dark', 'light', 'round'],
  ['long', 'grey', 'fair', 'glasses'],
  ['pony', 'black', 'light', 'freckles'],
  ['wavy', 'auburn', 'fair', 'earrings'],
  ['crop', 'black', 'deep'],
  ['side', 'blond', 'fair', 'beard'],
];

looks.forEach((look, i) => {
  const name = `person-${String(i + 1).padStart(2, '0')}`;
  cloudPicture(`${name}.png`, 200, 200, () => portrait(i, look));
  // In the running track's ranking, the grey portrait stands for the same person's result of a month ago.
  cloudPicture(`${name}-grey.png`, 100, 100, () => desaturated(at(0, 0, portrait(i, look), 0.5)));
});

/** coaches, whom people without a manager choose to read their answers */
const coaches: Looks[] = [
  ['curly', 'auburn', 'tan', 'earrings'],
  ['short', 'grey', 'brown', 'beard'],
  ['bun', 'black', 'light', 'round'],
];
coaches.forEach((look, i) => {
  cloudPicture(`coach-${i + 1}.png`, 200, 200, () => portrait(looks.length + i, look));
});
