import { isOnlyEmoji } from './emoji';

test.each([
  ['👍👍', true],
  [' 🎉 👏 ', true],
  ['👍 great', false],
  ['ok👍', false],
  ['👍🏽', false],
  ['22', false],
  ['', false],
])('%j is only emoji: %s', (text, only) => expect(isOnlyEmoji(text)).toBe(only));
