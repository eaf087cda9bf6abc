import { draftFor, readDraft, removeDraft, saveDraft } from './draft';
import { Writing } from '#/shared/writing/Writing';

const place = { email: 'ann@demo.test', quest_id: 'q1', date: '2026-03-04' };

function written(text: string) {
  const writing = new Writing({ question: '' }, () => undefined);
  writing.signAs(false);
  writing.write(text);
  return writing.now;
}

test('a text comes back with its scores and the choice to stay unnamed', async () => {
  const before = written('It was a good day');
  await saveDraft(place, before);
  expect(await readDraft(place, place.date)).toEqual(before);
});

test.each([
  ['somebody else', { ...place, email: 'ben@demo.test' }, place.date],
  ['another question', { ...place, quest_id: 'q2' }, place.date],
  ['another day', place, '2026-03-05'],
])('a text is not shown to %s', async (_, asker, today) => {
  await saveDraft(place, written('Between us'));
  expect(await readDraft(asker, today)).toBeUndefined();
});

test('an answer that closes late leaves the text of the next question alone', async () => {
  const next = { ...place, quest_id: 'q2' };
  await saveDraft(next, written('The next answer'));
  await removeDraft(place);
  expect(await readDraft(next, place.date)).toMatchObject({ text: 'The next answer' });
  await removeDraft(next);
  expect(await readDraft(next, place.date)).toBeUndefined();
});

test('what cannot be read is no text', () => {
  expect(draftFor(place, '{"value":', place.date)).toBeUndefined();
});
