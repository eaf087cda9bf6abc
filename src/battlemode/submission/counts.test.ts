import type { Entry } from '#/shared/battle/records';
import { countsFor } from './counts';

const entry = (create_user: string, create_date: string, usersvote?: string[]) =>
  ({ create_user, create_date, usersvote }) as Entry;
const entries = [
  entry('me', '2026-03-04 12:00:00'),
  entry('a', '2026-03-03 10:00:00', ['me']),
  entry('b', '2026-03-03 11:00:00'),
  entry('c', '2026-03-03 11:00:01', ['a']),
];
const visited = (updatetime: string) => [{ email: 'me', updatetime }];

test.each([
  [undefined, { vote: 2, badge: 3 }],
  [[{ email: 'a', updatetime: '2026-03-04 12:00:00' }], { vote: 2, badge: 3 }],
  [visited('2026-03-03 11:00:00'), { vote: 2, badge: 1 }],
  [visited('2026-03-04 09:00:00'), { vote: 2, badge: 0 }],
  [[...visited('2026-03-03 11:00:00'), ...visited('2026-03-04 09:00:00')], { vote: 2, badge: 0 }],
])('after the visits %j there are %j', (users, counts) => expect(countsFor('me', entries, { users })).toEqual(counts));
