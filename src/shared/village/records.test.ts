import { signInAs } from '#/app/models/testUser';
import { held } from '#/shared/records/testDocuments';
import { countBegun } from './records';

jest.mock('#/shared/records/documents', () => jest.requireActual('#/shared/records/testDocuments'));

/** Seven in the morning in Bangkok. */
const since = new Date('2026-03-04T00:00:00Z');

test.each([
  ['an hour later in London', '2026-03-04 01:00:00', 0, 1],
  ['an hour before in London', '2026-03-03 23:00:00', 0, 0],
  ['an hour later in New York', '2026-03-03 20:00:00', -5, 1],
  ['an hour before in Auckland', '2026-03-04 12:00:00', 13, 0],
  ['two days later', '2026-03-06 07:00:00', 7, 1],
])('a post from %s (%s)', async (_, create_date, timezone, count) => {
  held.clear();
  held.set('townhall/p', { company: 'x', delete: false, create_date, timezone });
  expect(await countBegun(signInAs({ company: 'x', timezone: 7 }), since)).toMatchObject({ discussions: count });
});
