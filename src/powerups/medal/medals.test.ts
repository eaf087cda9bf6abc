import { medalLabel } from '#/shared/medals';
import { medalOf } from '../congratulations/medals';

test.each([
  ['https://x.com/medal_Kindness.png', true, 'Kindness'],
  ['https://x.com/medal_Kindness.png', false, 'Strength'],
  ['Intelligence', false, 'Intelligence'],
  ['intelligence', false, 'Strength'],
  [undefined, undefined, 'Strength'],
])('%s shows (as a picture: %s) the medal for %s', (image, isPicture, medal) => {
  expect(medalOf(image, isPicture)).toBe(medal);
});

const names = { Kindness: { en: 'Kindness', th: 'ความมีน้ำใจ' } };
test.each([
  [{ medals: names }, 'Kindness', 'th', 'Kindness'],
  [{ medal: { Kindness: 'Heart' }, medals: names }, 'Kindness', 'th', 'ความมีน้ำใจ'],
  [{ medal: { Kindness: 'Heart' }, medals: names }, 'Strength', 'th', ''],
  [{ medal: { Kindness: 'Heart' } }, 'Kindness', 'th', 'Heart'],
])('a company with %j calls %s (%s) "%s"', (company, key, language, label) => {
  expect(medalLabel(company, key, language)).toBe(label);
});
