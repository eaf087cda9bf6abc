import { commentCount, creatorName, mayPost } from './rules';

test.each([
  [true, 'user', true],
  [true, undefined, true],
  [false, 'hr', true],
  [false, 'leadership', true],
  [false, 'user', false],
  [false, undefined, false],
])('with create_topics %s, a user of type "%s" may post: %s', (create_topics, user_type, may) => {
  expect(mayPost({ create_topics }, { user_type })).toBe(may);
});

test('replies count only below comments', () => {
  expect(commentCount({ comments: 0, commentsall: 5 })).toBe(0);
  expect(commentCount({ comments: 2, commentsall: 5 })).toBe(5);
  expect(commentCount({})).toBe(0);
});

test('a post shows its creator by a short name, and Brevola by its full name', () => {
  const create_name = 'Nina van der Carter';
  expect(creatorName({ create_name, firstname: 'Nina', lastname: 'Van Carter' })).toBe('Nina VC');
  expect(creatorName({ create_name })).toBe('Nina C');
  expect(creatorName({ create_name: 'The Brevola Team', brevola_user: 'https://logo' })).toBe('The Brevola Team');
});
