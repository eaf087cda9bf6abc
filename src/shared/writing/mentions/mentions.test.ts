import { completeMention, mentionedPeople, mentionKeyword, tracks } from './mentions';

const emma = { email: 'emma@x.com', firstname: 'Emma' };

test.each([
  ['hello', undefined, 'hello'],
  ['hi @', '', 'hi @Emma '],
  ['hi @em', 'em', 'hi @Emma '],
  ['hi @เอ็ม', 'เอ็ม', 'hi @Emma '],
  ['@ben and @e', 'e', '@ben and @Emma '],
  ['@em\nmore', 'em', '@Emma \nmore'],
])('%j searches for %j and becomes %j', (text, keyword, named) => {
  expect([mentionKeyword(text), completeMention(text, emma)]).toEqual([keyword, named]);
});

test('suggestions show from an "@" to the next blank', () => {
  const texts = ['mail', 'mail@', 'mail@e', 'mail@e\n', 'mail@e\n ', 'mail@e\n x', ''];
  let before = false;
  expect(texts.map((text) => (before = tracks(text, before)))).toEqual([false, true, true, true, false, false, false]);
});

test('a person whose name was deleted from the text is not mentioned', () => {
  expect(mentionedPeople('Thanks @Emma', [emma, { email: 'ben@x.com', firstname: 'Ben' }, emma])).toEqual([emma]);
});

test('an "@" within a word can be ignored', () => {
  const texts = ['mail@', '@', 'Thanks @Emma @', 'and\n@'];
  expect(texts.map((text) => tracks(text, false, 'new-word-only'))).toEqual([false, true, true, true]);
});
