import { held } from '#/shared/records/testDocuments';
import { writePost } from './records';

jest.mock('#/shared/records/documents', () => jest.requireActual('#/shared/records/testDocuments'));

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
