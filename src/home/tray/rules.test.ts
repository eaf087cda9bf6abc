import { closedTrayWidth, faceOffsets, isDropZone } from './faceLayout';
import { affordableTip } from './forms/tips';
import {
  calculateRemaining,
  checkNewVersion,
  firstNameOf,
  openRequestsOf,
  requestIdOf,
  visibleRequests,
} from './requests';
import { BulletText, isBlank, withBullets } from './texts';

test.each([
  ['2.5.6', true],
  ['2.8.4', true],
  ['2.10.0', true],
  ['2.5.5', false],
  ['2.10', false],
  ['3.0', false],
  ['', false],
  [undefined, false],
  ['new', false],
])('version %s supports the newer form: %s', (version, expected) => expect(checkNewVersion(version)).toBe(expected));

test.each([
  ['2024-01-01 10:30:45', '2024-01-03 08:15:00', '5 days : 2 hours : 15 min remaining'],
  ['2024-01-01 10:30:59', '2024-01-08 10:30:59', '0 days : 0 hours : 0 min remaining'],
  ['2024-01-01 10:30:00', '2024-01-08 10:31:00', false],
  [undefined, '2024-01-08 10:31:00', '7 days : 0 hours : 0 min remaining'],
])('a request created at %s, seen at %s', (created, now, expected) =>
  expect(calculateRemaining(created, now)).toBe(expected),
);

const now = '2026-03-04 12:00:00';
const keys = (user: object) => openRequestsOf(user, now).map(({ key }) => key);

test('open requests are read from lists and from objects with gaps, one per colleague', () => {
  const recent = { createdate: '2026-03-01 09:00:00' };
  expect(
    keys({
      usersfeedback: [null, { email: 'a' }, { email: 'b', delete: true }, { email: 'a' }, {}],
      newemployeefeedback: { 2: { email: 'n', ...recent }, 5: { email: 'o', createdate: '2026-02-01 09:00:00' } },
      sessionsfeedback: { 3: { id: 's', ...recent } },
      checkin_recipient: { id: 'c', email_initiator: 'a', email_recipient: 'me' },
    }),
  ).toEqual(['peer/a', 'welcome/n', 'session/s', 'checkin/c']);
  expect(keys({ checkin_recipient: { id: 'c', email_initiator: 'a' } })).toEqual([]);
});

test('two requests of each kind are shown, without handled ones, and an open panel keeps its request', () => {
  const open = openRequestsOf({ usersfeedback: ['a', 'b', 'c'].map((email) => ({ email })) }, now);
  const shown = (...args: Parameters<typeof visibleRequests>) => visibleRequests(...args).map(({ key }) => key);
  expect(shown(open, new Set())).toEqual(['peer/a', 'peer/b']);
  expect(shown(open, new Set([requestIdOf(open[0]!)]))).toEqual(['peer/b', 'peer/c']);
  expect(shown([], new Set(), open[1])).toEqual(['peer/b']);
});

test.each([
  [3, false, 360, [46, 30, 14]],
  [3, true, 360, [174, 94, 14]],
  [1, true, 360, [14]],
  [7, true, 410, [326, 274, 222, 170, 118, 66, 14]],
])('%d faces, open: %s', (count, isOpen, width, places) => expect(faceOffsets(count, isOpen, width)).toEqual(places));

test('an empty tray has no width', () =>
  expect([0, 1, 5].map((count) => closedTrayWidth(count, 360))).toEqual([0, 84, 148]));

test.each([
  [120, 700, true],
  [240, 900, true],
  [119, 700, false],
  [180, 680, false],
])('releasing a face at %d, %d', (x, y, expected) => {
  expect(isDropZone({ x: 120, y: 680, width: 120 }, { x, y })).toBe(expected);
  expect(isDropZone(undefined, { x, y })).toBe(false);
});

test.each([
  ['• a', '• a\n', '• a\n• '],
  ['• a\n• b', '• a\n\n• b', '• a\n• \n• b'],
  ['• ab', '• a\nb', '• a\n• b'],
  ['• a\n• ', '• a\n', '• a\n'],
  ['', 'one\ntwo', 'one\n• two'],
  // Typed before the field showed the line's bullet.
  ['• a\n• b', '• a\nxb', '• a\n• xb'],
  ['• a\n• xb', '• a\nxyb', '• a\n• xyb'],
  ['• a\n• ', '• a\n\n', '• a\n• \n• '],
])('%j becomes %j', (before, next, expected) => expect(withBullets(before, next).text).toBe(expected));

test('text typed right after a line break follows its bullet', () => {
  const text = new BulletText();
  text.write('• a');
  text.write('• a\n');
  text.write(`${text.now.text}b`);
  expect(text.now.text).toBe('• a\n• b');
  text.write('• a\n\n• b');
  expect(text.caret).toEqual({ start: 6, end: 6 });
});

test('a text of bullets only is blank', () => {
  expect([' ', '•', '• \n• ', '• ok'].map(isBlank)).toEqual([true, true, true, false]);
});

test.each([
  [{ firstname: 'Al', name: 'Al B' }, 'Al'],
  [{ name: 'Ploy W' }, 'Ploy'],
  [{ name: 'Al' }, 'Al'],
])('%j is called %s', (record, name) => expect(firstNameOf(record)).toBe(name));

test.each([
  [5, 6, 5],
  [5, 4, 0],
  [undefined, 9, 0],
])('a tip of %s with a balance of %d', (tip, balance, coins) => expect(affordableTip(tip, balance)).toBe(coins));
