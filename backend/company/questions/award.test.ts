/*
 * Checks the currency and amount that awardOf returns for a closed question, mostly by spreading
 * two base records and changing a field or two.
 */
import { awardOf } from './award';

/**
 * Answer 0 picks the first entry of '3,2,1', which gives 3; answer 3 lies past the end and must
 * give 0.
 */
const choice = { pages: 0, genus: 'coins', m_choice_points: '3,2,1', answer: 0 };
/**
 * Meets every condition for the bonus: effort 99.6 reaches 99.5, rating 2 is above 1 and the text
 * is not anonymous. 1 point plus a bonus of 1 makes 2; without `nosuperfeedback` the bonus doubles
 * and makes 3.
 */
const text = {
  pages: 2,
  genus: 'coins',
  points: 1,
  answer: 'Thank you',
  effort: 99.6,
  power_skill_rating: 2,
  send_anonymous: 0,
  nosuperfeedback: true,
};

test.each([
  ['the first choice', choice, 'coin', 3],
  ['a choice without points', { ...choice, answer: 3 }, 'coin', 0],
  ['a skipped choice', { ...choice, answer: undefined }, 'coin', 0],
  ['0 on a scale, points as text', { pages: '5', genus: 'gems', points: '2', answer: 0 }, 'gem', 2],
  ['negative points', { pages: 5, genus: 'coins', points: -1, answer: 4 }, 'coin', 0],
  ['a detailed text', text, 'coin', 2],
  ['a detailed text from an older app version', { ...text, nosuperfeedback: undefined }, 'coin', 3],
  ['an anonymous detailed text', { ...text, send_anonymous: 1 }, 'coin', 1],
  ['a detailed text with a low rating', { ...text, power_skill_rating: 1 }, 'coin', 1],
  ['a detailed text for gems', { ...text, genus: 'gems' }, 'gem', 1],
  [
    'a detailed message to somebody else',
    { ...text, quest_id: 'ignore_report', power_skill_rating: undefined },
    'coin',
    2,
  ],
  ['a note to the manager', { ...text, pages: 19 }, 'coin', 1],
  ['reviewers for the month', { pages: 20, genus: 'coins', points: 5, answer: [] }, 'coin', 0],
])('%s', (_, question, currency, amount) => {
  // toMatchObject ignores `detailed`, so a wrong flag shows up here only through the amount.
  expect(awardOf(question)).toMatchObject({ currency, amount });
});
