import { buttonOf, withoutFirstEmoji } from './nudge';

test.each([
  ['😀 A good day 😀', 'A good day'],
  ['A good day 😀', 'A good day'],
  ['⚠️ Take care', 'Take care'],
  ['⚠ Take care', 'Take care'],
  ['👩🏽‍💻 Well done', 'Well done'],
  ['I am fine', 'I am fine'],
  [undefined, ''],
])('%s', (content, shown) => expect(withoutFirstEmoji(content)).toBe(shown));

test.each([
  ['no link', {}, 'en', { label: 'GOT IT!' }],
  ['no link, in Thai', { button_label: 'Fine' }, 'th', { label: 'เข้าใจแล้ว' }],
  ['its own label', { button_label: 'Fine' }, 'en', { label: 'Fine' }],
  ['a link', { link: 'th.x', link_en: 'en.x' }, 'th', { link: 'th.x', label: 'เปิดที่นี่' }],
  [
    'a link in the other language only',
    { link_en: 'en.x', button_label: 'Read' },
    'th',
    { link: 'en.x', label: 'Read' },
  ],
])('the button with %s', (_, nudge, language, button) => {
  expect(buttonOf({ key: 'a', ...nudge }, language)).toEqual(button);
});
