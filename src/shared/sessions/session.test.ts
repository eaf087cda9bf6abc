import type { Viewer } from '#/shared/audience/visibility';
import { freePlaces, hasStarted, isFull, isSignedUp, isVisible, mayComment, organiserOf, startOf } from './session';

const session = { class_datetime: '2026-03-20 10:00:00' };

test.each([
  ['Bangkok for a reader there', 7, undefined, '2026-03-20T03:00:00Z'],
  ['Bangkok for a reader in New York', -5, 7, '2026-03-20T03:00:00Z'],
  ['a record without a time zone', -5, undefined, '2026-03-20T15:00:00Z'],
])('a session at ten o’clock in %s begins at one moment', (_, readersZone, timezone, moment) => {
  expect(startOf({ ...session, timezone }, readersZone)).toEqual(new Date(moment));
});

test('a session has started after its first second', () => {
  const at = (second: string) => hasStarted(session, 7, new Date(`2026-03-20T03:00:0${second}Z`));
  expect(['0', '0.900', '1'].map(at)).toEqual([false, false, true]);
});

test.each([
  [3, 2, 1, false],
  [3, 3, 0, true],
  [3, 5, 0, true],
])('of %d places, %d taken, %d are free', (class_limit, taken, free, full) => {
  const signup = Array.from({ length: taken }, (_, index) => ({ email: `${index}@x.com` }));
  expect([freePlaces({ class_limit, signup }), isFull({ class_limit, signup })]).toEqual([free, full]);
  expect(isSignedUp({ signup }, '1@x.com')).toBe(true);
  expect(isSignedUp({}, undefined)).toBe(false);
});

test('sessions with selected recipients are visible to these and the organiser, if the company allows it', () => {
  const viewer: Viewer = { email: 'me@x.com', house: '', teams: ['design'], huddles: true };
  const seen = (key: string, create_user = 'a@x.com', huddles = true) =>
    isVisible({ huddles: [{ key, team: true }], create_user }, { ...viewer, huddles });
  expect([seen('design'), seen('sales'), seen('sales', 'me@x.com'), seen('design', 'me@x.com', false)]).toEqual([
    true,
    false,
    true,
    false,
  ]);
});

test.each([
  [{ firstname: 'Ann', lastname: 'van Dam', create_name: 'Ann van Dam' }, 'Ann vD'],
  [{ create_name: 'Ann van Dam' }, 'Ann D'],
  [{ create_name: 'Trainer' }, 'Trainer'],
  [{ create_name: '' }, ''],
  [{}, ''],
  [{ create_name: 'Brevola Academy', brevola_user: 'https://logo', firstname: 'A', lastname: 'B' }, 'Brevola Academy'],
])('%j is led by "%s"', (led, name) => {
  expect(organiserOf(led)).toBe(name);
});

test.each<[number | undefined, boolean[]]>([
  [undefined, [true, true, true]],
  [1, [true, true, true]],
  [2, [true, true, false]],
  [3, [true, false, false]],
  [7, [false, false, false]],
])('with the permission %p, organiser, guest and others may comment: %p', (comment_type, may) => {
  const talkedAbout = { create_user: 'host', signup: [{ email: 'guest' }], comment_type };
  expect(['host', 'guest', 'other'].map((email) => mayComment(talkedAbout, email))).toEqual(may);
});
