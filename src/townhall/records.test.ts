import * as documents from '#/shared/records/documents';
import { deleteField } from '#/shared/records/fields';
import { held } from '#/shared/records/testDocuments';
import { writePost } from './records';

jest.mock('#/shared/records/documents', () => ({
  __esModule: true,
  ...jest.requireActual('#/shared/records/testDocuments'),
}));

test('a post is written from what it is by now: anew, changed, and not at all once it is removed', async () => {
  const title = (stored: object | null) => ({ title: stored ? 'changed' : 'new' });
  expect(await writePost('p', title)).toBe(true);
  expect(held.get('townhall/p')).toEqual({ title: 'new' });
  // The first try may have arrived without an answer.
  expect(await writePost('p', title)).toBe(true);
  expect(held.get('townhall/p')).toEqual({ title: 'changed' });
  held.set('townhall/p', { title: 'removed', delete: true });
  expect(await writePost('p', title)).toBe(false);
  expect(held.get('townhall/p')?.title).toBe('removed');
});

test('a post whose answer is lost is saved, and written once', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { inTransaction } = documents;
  const loseAnswer = () =>
    jest.spyOn(documents, 'inTransaction').mockImplementationOnce(async (work) => {
      await inTransaction(work);
      throw new Error('disconnect');
    });
  let turn = 0;
  const write = (stored: object | null) =>
    stored
      ? { title: 'changed', update_date: ++turn, huddles: deleteField() }
      : { title: 'new', create_date: ++turn, huddles: [{ key: 'a' }] };
  loseAnswer();
  expect(await writePost('lost', write)).toBe(true);
  expect(held.get('townhall/lost')).toEqual({ title: 'new', create_date: 1, huddles: [{ key: 'a' }] });
  loseAnswer();
  expect(await writePost('lost', write)).toBe(true);
  expect(held.get('townhall/lost')).toEqual({ title: 'changed', create_date: 1, update_date: 2 });
});
