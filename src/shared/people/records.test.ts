import { held } from '#/shared/records/testDatabase';
import { readPeople } from './records';

jest.mock('#/shared/records/database', () => jest.requireActual('#/shared/records/testDatabase'));

test('everybody comes in the order in which the cloud sorts names, equals by their keys', async () => {
  const people = { ann: 'bob', ben: 'Zed', cat: undefined, dan: 'สมชาย', eva: 'Ann', fay: 'bob' };
  const records = Object.entries(people).map(([key, name]) => [key, { email: key, name }]);
  held.set('users_company/x', Object.fromEntries(records));
  expect((await readPeople('x')).map(({ email }) => email)).toEqual(['cat', 'eva', 'ben', 'ann', 'fay', 'dan']);
  expect(await readPeople('empty')).toEqual([]);
});
