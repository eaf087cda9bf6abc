import { hasNewRewards, hasNewSessions, hasRaceNews, houseNotice, townHallNotice } from './notices';

const [early, late] = ['2026-03-01 09:00:00', '2026-03-02 09:00:00'];

test.each([
  ['never visited', undefined, undefined, true],
  ['a new reward', early, late, true],
  ['nothing since', late, late, false],
  ['the newest reward was taken away', late, early, false],
  ['an empty shop', early, undefined, false],
])('gift shop: %s', (_, seen, newest, expected) => expect(hasNewRewards(seen, newest)).toBe(expected));

test.each([
  ['a new session', { session: early }, { session: late }, true],
  ['a colleague has signed up', { session: late, signUp: early }, { session: late, signUp: late }, true],
  ['nothing since', { session: late, signUp: late }, { session: early, signUp: late }, false],
  ['no session at all', {}, {}, false],
])('university: %s', (_, seen, newest, expected) => expect(hasNewSessions(seen, newest)).toBe(expected));

test.each([
  ['never visited, and a new level', { shownLevel: 1 }, { level: 3, activity: late }, 'level'],
  ['never entered', { shownLevel: 3 }, { level: 3, activity: late }, undefined],
  ['a new level since the visit', { shownLevel: 3, level: 2 }, { level: 3, activity: late }, 'level'],
  ['new experience since', { shownLevel: 3, level: 3, activity: early }, { level: 3, activity: late }, 'activity'],
  ['new experience, but the map is old', { shownLevel: 1, level: 3 }, { level: 3, activity: late }, 'activity'],
  ['nothing since', { shownLevel: 3, level: 3, activity: late }, { level: 3, activity: late }, undefined],
  ['an unknown house', { shownLevel: 1, level: 2 }, {}, undefined],
])('house: %s', (_, seen, newest, expected) => expect(houseNotice(seen, newest)).toBe(expected));

test.each([
  ['another place', { rank: 1 }, { rank: 2, today: '2026-03-05' }, true],
  ['the same place', { rank: 2 }, { rank: 2, today: '2026-03-05' }, false],
  ['a new month', { rank: 2, month: '2026-02-01' }, { rank: 2, today: '2026-03-01' }, true],
  ['a new month, seen', { rank: 2, month: '2026-03-01' }, { rank: 2, today: '2026-03-01' }, false],
  ['no house', {}, { today: '2026-03-05' }, false],
])('running track: %s', (_, seen, race, expected) => expect(hasRaceNews(seen, race)).toBe(expected));

const quiet = { comment: false, reply: false, mention: false };
test.each([
  ['a comment before a reply', { ...quiet, comment: true, reply: true }, late, 'comment'],
  ['a mention before a post', { ...quiet, mention: true, post: early }, late, 'mention'],
  ['a post', { ...quiet, post: early }, late, 'post'],
  ['the newest post was removed', { ...quiet, post: late }, early, undefined],
])('town hall: %s', (_, seen, post, expected) => expect(townHallNotice(seen, post)).toBe(expected));
