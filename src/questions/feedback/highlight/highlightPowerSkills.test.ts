import { highlightPowerSkills } from './highlightPowerSkills';

const shown = (answer: string, phrases: string[]) =>
  highlightPowerSkills(answer, phrases)
    .map(({ text, marked }) => (marked ? `[${text}]` : text))
    .join('');

test.each([
  ['We helped (a lot). We helped!', ['We helped', '(a lot).'], '[We helped] [(a lot).] [We helped]!'],
  ['a.b axb', ['a.b'], '[a.b] axb'],
  ['one two three', ['one two', 'one'], '[one two] three'],
  ['Ask Ann', ['ask'], 'Ask Ann'],
  ['Nothing here', ['', ' '], 'Nothing here'],
])('%s', (answer, phrases, expected) => expect(shown(answer, phrases)).toBe(expected));
