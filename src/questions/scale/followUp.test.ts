import { followUpOf } from './followUp';

const asks = { great_question: 'great', okay_question: 'okay', notgood_question: 'low' };
const answers = (standard: object) =>
  Array.from({ length: 11 }, (_, value) => followUpOf(value, standard)?.[0] ?? '-').join('');

test.each([
  ['adjacent ranges', { ...asks, great_num: 8, okay_num: 5, notgood_num: 5 }, 'llllloooggg'],
  ['a gap between them', { ...asks, great_num: '9', okay_num: '6', notgood_num: '4' }, 'llll--ooogg'],
  [
    'a range without a question hides the ranges below',
    { ...asks, great_question: undefined, great_num: 0, okay_num: 0, notgood_num: 11 },
    '-'.repeat(11),
  ],
  ['without the upper limit there is no middle range', { ...asks, okay_num: 5, notgood_num: 3 }, 'lll' + '-'.repeat(8)],
  ['no limits', {}, '-'.repeat(11)],
])('%s', (_, standard, expected) => {
  expect(answers(standard)).toBe(expected);
});
