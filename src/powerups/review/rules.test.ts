import { gemsFor, reasonFor } from '#/shared/review/gemRule';
import { feedbackText, thanksText } from './highlights';
import { aspects } from './rating/aspects';
import { checkPrompt, suggestionPrompt } from './rating/prompts';
import { nextAction, verdictOf } from './rating/verdict';
import { emptyReview, withTemplate } from './review';

test.each([
  [{ goal: 4, culture: 4 }, 2, 'exceeded'],
  [{ goal: 3, culture: 4 }, 1, 'having met goals and'],
  [{ goal: 4, culture: 3 }, 1, 'having met goals and'],
  [{ goal: 4, culture: 2 }, 0, 'met goals but not consistently'],
  [{ goal: 2, culture: 4 }, 0, 'but not having met goals'],
  [{ goal: 1, culture: 1 }, 0, 'not having met goals and not'],
])('%j earns %i', (levels, gems, why) => {
  expect(gemsFor(levels)).toBe(gems);
  expect(reasonFor(levels).before).toContain(why);
});

test.each([
  [[{ case: 3 }], 3],
  [{ case: 4 }, 4],
  [[{ case: '2' }], 2],
  [[], 0],
  [{}, 0],
  [[{ rating: 3 }], -1],
  [{ case: 'two' }, -1],
  [[{ case: 2.5 }], -1],
  [[{ case: 7 }], -1],
  [false, -1],
])('the answer %j counts as %i', (answer, verdict) => {
  expect(verdictOf(answer)).toBe(verdict);
});

const example = 'twenty characters at';
const rated = { ...emptyReview.goal, level: 3, example };
const checked = { level: 3, example };
test.each([
  ['no rating', { ...rated, level: 0 }, undefined],
  ['19 characters', { ...rated, example: example.slice(1) }, undefined],
  ['20 characters', rated, 'check'],
  ['an example that has passed', { ...rated, verdict: 3, checked }, 'check'],
  ['a weak example', { ...rated, verdict: 2, checked }, undefined],
  [
    'a weak example after a change of the same length',
    { ...rated, verdict: 2, checked: { ...checked, example: 'Twenty characters at' } },
    'check',
  ],
  ['another rating', { ...rated, verdict: 1, checked: { ...checked, level: 4 } }, 'check'],
  ['a weak example that the manager keeps', { ...rated, verdict: 2, checked, insists: true }, 'go'],
])('%s: %s', (_, rating, act) => {
  expect(nextAction(rating, true).act).toBe(act);
});

test('without checks any text is enough', () => {
  expect(nextAction({ ...rated, example: 'x' }, false).act).toBe('go');
  expect(nextAction({ ...rated, example: '  ' }, false).act).toBeUndefined();
});

test('a template that loads late does not replace written text', () => {
  const written = { ...emptyReview, notes: 'mine' };
  expect(withTemplate(written, { goals: 'Agreed: ', next_review: 'theirs' })).toMatchObject({
    goal: { example: 'Agreed: ' },
    culture: { example: '' },
    notes: 'mine',
  });
});

test('the prompts contain what colleagues have said, and ratings in English', () => {
  expect(thanksText([{ reason: 'the icons', hashtag: ['Own it'] }, { reason: 'soup' }])).toBe(
    '"the icons Own it"\n\n"soup"',
  );
  const skill = { name: 'Focus', detail: 'always there' };
  expect(
    feedbackText([{ excels: [skill] }, { newversion: true, excels: [skill], suggest_detail: 'Her calm' }], 'Emma'),
  ).toBe('Emma excel at Focus:always there\nWhat makes Emma Truly Outstanding?: Her calm');

  const about = { name: 'Emma', rating: 'Consistently', text: 'Helps' };
  expect(checkPrompt(aspects.goal, about)).toMatch(
    /Rating given: Consistently\.\n\nProvided [^\n]*"Helps"\n[^]*Integer}\]\n$/,
  );
  const values = [
    { key: 'v10', name: 'Own it' },
    { key: 'v2', name: 'Together', description: 'We ask' },
  ];
  const background = { team: 'Design', managersTeam: '', values };
  expect(suggestionPrompt(aspects.culture, about, background)).toContain(
    '\n- Company values: Together (We ask), Own it\n',
  );
});
