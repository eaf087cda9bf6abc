import type { Skill } from '../records';
import {
  checkEnableRateContributions,
  checkEnableShareFeedbackButton,
  documentOf,
  emptyAnswer,
  ratingsOf,
  toggled,
  withoutSkills,
} from './ratings';

const planning: Skill = { key: 'p', name: 'Planning', attributes: [{ text_en: 'One' }, { text_en: 'Two' }] };
const own: Skill = { key: 'o', name: 'Juggling', attributes: [] };

const ratings = ratingsOf({ excel: [planning, own], improve: [planning] });
const filled = ratings.map((rating) => ({
  ...rating,
  example: ' ',
  ticked: rating.skill === planning ? toggled(toggled([], 1), 0) : [],
}));

test('a skill without attributes only needs an example', () => {
  expect(checkEnableRateContributions({ ...emptyAnswer, ratings })).toBe(false);
  expect(checkEnableRateContributions({ ...emptyAnswer, ratings: filled })).toBe(true);
  const unticked = filled.with(0, { ...filled[0]!, ticked: toggled([1], 1) });
  expect(checkEnableRateContributions({ ...emptyAnswer, ratings: unticked })).toBe(false);
  expect(checkEnableRateContributions(emptyAnswer)).toBe(false);
});

test('a complete answer has a level and an explanation', () => {
  const answer = { ...emptyAnswer, ratings: filled, level: 3 };
  expect(checkEnableShareFeedbackButton(answer)).toBe(false);
  expect(checkEnableShareFeedbackButton({ ...answer, explanation: 'Because' })).toBe(true);
});

test('the document omits undefined fields, and keeps the order of the attributes', () => {
  const entry = { name: 'Planning', key: 'p', detail: ' ', selected: planning.attributes };
  const document = documentOf({ ...emptyAnswer, ratings: filled, level: 3, explanation: 'Because' });
  expect(document).toStrictEqual({
    excels: [entry, { name: 'Juggling', key: 'o', detail: ' ', selected: [] }],
    improves: [entry],
    suggest: expect.objectContaining({ line1_en: 'Truly' }),
    suggest_detail: 'Because',
    newversion: true,
  });
});

test('changing the skills resets the ratings, but keeps the overall rating open', () => {
  const answer = { ...emptyAnswer, improve: [own], ratings: filled, level: 1, tapped: 1, contributing: true };
  expect(withoutSkills(answer)).toMatchObject({ improve: [], ratings: undefined, contributing: true, tapped: 1 });
});
