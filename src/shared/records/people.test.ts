import { findPeople, readPeople } from './people';

const mockRead = jest.fn();
jest.mock('./database', () => ({ readChildren: (...query: unknown[]) => mockRead(...query) }));

const person = (firstname: string, lastname: string, name = `${firstname} ${lastname}`) => ({
  firstname,
  lastname,
  name,
});
const people = [person('Ana', 'de Souza'), person('Angus', 'McLeod'), person('Somchai', 'Jaidee', 'สมชาย ใจดี')];

test.each([
  ['an', ['Ana', 'Angus']],
  ['ANA DE S', ['Ana']],
  ['angus mcl', ['Angus']],
  ['angus  ', ['Angus']],
  ['souza', []],
  ['สมชาย', ['Somchai']],
  ['somchai j', ['Somchai']],
  ['', ['Ana', 'Angus', 'Somchai']],
])('"%s" finds %j', (text, found) => {
  expect(findPeople(people, text).map(({ firstname }) => firstname)).toEqual(found);
});

test('reads the index once while somebody types, and again after a failure', async () => {
  mockRead.mockRejectedValueOnce(new Error('offline')).mockResolvedValue([{ key: 'a@x||test', value: people[0] }]);
  await expect(readPeople('demo')).rejects.toThrow('offline');
  const [first, second] = await Promise.all([readPeople('demo'), readPeople('demo')]);
  expect(first).toBe(second);
  expect(first[0]).toMatchObject({ key: 'a@x||test', firstname: 'Ana' });
  expect(mockRead).toHaveBeenCalledTimes(2);
  await readPeople('other');
  expect(mockRead).toHaveBeenCalledTimes(3);
});
