import { nameIn, valueNames } from './nameIn';

const values = [{ name: 'Own it', name_th: 'รับผิดชอบ', names: { ms: 'Bertanggungjawab' } }, { name: 'Be kind' }];

test.each([
  ['th', ['รับผิดชอบ', 'Be kind'], ['รับผิดชอบ']],
  ['ms', ['Bertanggungjawab', 'Be kind'], ['Bertanggungjawab', 'Be kind']],
  ['en', ['Own it', 'Be kind'], ['Own it', 'Be kind']],
])('names values in %s', (language, all, thanked) => {
  expect(values.map((value) => nameIn(value, language))).toEqual(all);
  expect(valueNames(values, language)).toEqual(thanked);
});
