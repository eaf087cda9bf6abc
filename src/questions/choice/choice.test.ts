import { models } from '#/app/models';
import type { QuestionItem } from '#/app/store';
import { checkInId } from '#/shared/questions/checkIn';
import { choicesOf } from '#/shared/questions/choices';
import { oncePerWeek } from './happinessFollowUp';
import { pauseAmongMany, pleasesAmongMany, pleasesAmongTwo } from './reaction';

const item = (fields: object): QuestionItem => ({ key: 'q', page: 0, show: true, introduce: false, ...fields });

describe('the answers', () => {
  const lists = { points: [1, 1], weight: [1, 0], quest_id: ['a', 'b'] };
  test.each([
    ['in the user’s language', 'ms', { m_choices: { ...lists, en: ['Yes'], ms: ['Ya'] } }, ['Ya']],
    ['or else in English', 'ms', { m_choices: { ...lists, en: ['Yes'], th: ['ใช่'] } }, ['Yes']],
    ['or else in any other language', 'en', { m_choices: { ...lists, th: ['ใช่'] } }, ['ใช่']],
    ['from the joined texts', 'th', { m_choice: 'ใช่,ไม่', m_choice_en: 'Yes,No' }, ['ใช่', 'ไม่']],
    ['from the other joined text', 'en', { m_choice: 'ใช่,ไม่', m_choice_en: '' }, ['ใช่', 'ไม่']],
    ['none', 'en', { m_choices: lists }, []],
  ])('%s', (_, language, fields, choices) => {
    expect(choicesOf(item(fields), language)).toEqual(choices);
  });
});

describe('the character and the pause', () => {
  test.each([
    ['check-in: a weight of 2 pleases the character', checkInId, [2, 2, 1, 0, 0], 0, true, 2000],
    ['check-in: a weight of 1 does not', checkInId, [2, 2, 1, 0, 0], 2, false, 1000],
    ['others: a weight of 1 pleases it', 'other', ['1', '0'], 0, true, 2000],
    [
      'others: not if another answer has a higher weight, but the pause is still long',
      'other',
      [2, 1, 0],
      1,
      false,
      2000,
    ],
    ['before the weights have loaded', 'other', [], 0, false, 1000],
  ])('%s', (_, questId, weights, index, pleased, pause) => {
    const answer = { questId, weights, index };
    expect([pleasesAmongMany(answer), pauseAmongMany(answer)]).toEqual([pleased, pause]);
  });

  test('with two answers only the weight of the chosen one counts', () => {
    expect([0, 1].map((index) => pleasesAmongTwo({ questId: 'x', weights: [1, 2], index }))).toEqual([true, false]);
  });
});

test('the happiness follow-up is asked once a week, from Monday to Sunday', () => {
  models.write(() => models.clear());
  const happiness = '-MHtfX1qpP3ZCD7jCdzW';
  const asked = ['2026-03-08', '2026-03-09', '2026-03-15', '2026-03-16'].map((day) => oncePerWeek(happiness, day));
  expect(asked).toEqual([happiness, happiness, undefined, happiness]);
  expect(oncePerWeek('another', '2026-03-16')).toBe('another');
});
