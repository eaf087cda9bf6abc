import type { StoredTopic } from '#/shared/records/classrooms';
import { mergeTopics, withFollow, withMember } from './topics';

const masters = {
  'x-talk': { name: 'Talk', orderby: 2 },
  'x-calm': { name: 'Calm', orderby: 1 },
  'x-late': { name: 'Late' },
};
const copy = (master_id: string, more: Partial<StoredTopic> = {}) => ({
  name: 'Renamed',
  follower: 3,
  master_id,
  ...more,
});

test.each([
  ['follows', ['ben'], true, ['ben', 'me']],
  ['follows already', ['me', 'ben'], true, ['me', 'ben']],
  ['does not follow any more', ['me', 'ben'], false, ['ben']],
])('the followers of a topic that the user %s', (_, read, follows, shown) => {
  expect(withMember(read, 'me', follows)).toEqual(shown);
});

test('shared topics come in their order, then own ones by age; a copy overrides or deletes a shared one', () => {
  const stored = {
    'x-new': { name: 'New', createdate: '2026-02-01 10:00:00', email: 'a@x.com', follower: 1 },
    'x-old': { name: 'Old', createdate: '2026-01-01 10:00:00' },
    'x-gone': { name: 'Gone', delete: true },
    'x-talk': copy('x-talk'),
    'x-lost': copy('x-lost'),
  };
  const topics = mergeTopics(masters, stored, new Set(['x-talk', 'x-old']));
  expect(topics.map(({ name, follower, follows }) => [name, follower, follows])).toEqual([
    ['Calm', 0, false],
    ['Renamed', 3, true],
    ['Late', 0, false],
    ['Old', 0, true],
    ['New', 1, false],
  ]);
  const without = mergeTopics(masters, { 'x-calm': copy('x-calm', { delete: false }) }, new Set());
  expect(without.map(({ name }) => name)).toEqual(['Talk', 'Late']);
});

test('following twice counts once', () => {
  const [topic] = mergeTopics(masters, {}, new Set());
  const follow = withFollow(true);
  expect(follow(follow(topic!))).toMatchObject({ follows: true, follower: 1 });
  expect(withFollow(false)(topic!)).toMatchObject({ follows: false, follower: 0 });
});
