import * as db from 'firebase/database';
import { rules } from '../../../database.rules.json';
import { Log } from '../../testLog';
import { testServer } from '../../testServer';

const server = testServer();

// Indexes that only the tests' queries need.
Object.assign(rules, { rows: { '.indexOn': ['n', 's', 'in/x'] }, numbers: { '.indexOn': ['.value'] } });

test('sets, updates several paths, appends, removes, and applies server values', async () => {
  const { database } = server.connect('writes');
  const at = (path?: string) => db.ref(database, path);
  const long = 'ä'.repeat(60_000);
  expect((await db.get(at('none'))).exists()).toBe(false);
  await db.set(at('t/a'), { n: 1, list: ['x', 'y'], deep: { er: true }, text: 'Ünï😀', long });
  await db.update(at(), { 't/a/n': 2, 't/b/c': 'new', 't/a/deep': null });
  await db.update(at('t/a'), { n: db.increment(5), fresh: db.increment(1) });
  await db.remove(at('t/b'));
  const { key } = db.push(at('t/log'), { at: db.serverTimestamp() });
  const { a, b, log } = (await db.get(at('t'))).val();
  expect({ a, b }).toEqual({ a: { n: 7, list: ['x', 'y'], text: 'Ünï😀', fresh: 1, long }, b: undefined });
  expect(Math.abs(log[key].at - Date.now())).toBeLessThan(5000);
});

describe('queries', () => {
  const { orderByChild, orderByKey, orderByValue, equalTo, startAt, startAfter, endAt, limitToFirst, limitToLast } = db;
  let database: db.Database;

  beforeAll(async () => {
    ({ database } = server.connect('queries'));
    await db.set(db.ref(database, 'rows'), {
      k1: { n: 3, s: 'b' },
      k2: { n: 1, s: 'a' },
      k3: { n: 2, s: 'b' },
      k10: { n: 2, s: 'c', in: { x: 9 } },
      7: { s: 'z' },
    });
    await db.set(db.ref(database, 'numbers'), { a: 3, b: 1, c: 2 });
  });

  test.each<[string, string, db.QueryConstraint[], string]>([
    ['equal', 'rows', [orderByChild('s'), equalTo('b')], 'k1 k3'],
    ['below a child', 'rows', [orderByChild('in/x'), equalTo(9)], 'k10'],
    ['from', 'rows', [orderByChild('n'), startAt(2)], 'k10 k3 k1'],
    ['up to', 'rows', [orderByChild('n'), endAt(2)], '7 k2 k10 k3'],
    ['after', 'rows', [orderByChild('n'), startAfter(2)], 'k1'],
    ['first ones', 'rows', [orderByChild('n'), limitToFirst(3)], '7 k2 k10'],
    ['last ones', 'rows', [orderByChild('n'), limitToLast(2)], 'k3 k1'],
    ['range of keys', 'rows', [orderByKey(), startAt('k10'), endAt('k2')], 'k10 k2'],
    ['one key', 'rows', [orderByKey(), equalTo('k3')], 'k3'],
    ['last keys', 'rows', [orderByKey(), limitToLast(2)], 'k2 k3'],
    ['by value', 'numbers', [orderByValue(), startAt(2)], 'c a'],
    ['without order', 'rows', [limitToFirst(2)], '7 k1'],
    ['nothing found', 'rows', [orderByChild('s'), equalTo('nope')], ''],
  ])('%s, with get and with a listener', async (_, path, constraints, expected) => {
    const query = db.query(db.ref(database, path), ...constraints);
    const keysOf = (result: db.DataSnapshot) => {
      const keys: string[] = [];
      result.forEach((child) => void keys.push(child.key));
      return keys.join(' ');
    };
    expect(keysOf(await db.get(query))).toBe(expected);
    const snapshot = await new Promise<db.DataSnapshot>((resolve) => db.onValue(query, resolve, { onlyOnce: true }));
    expect(keysOf(snapshot)).toBe(expected);
  });
});

test('without an index, get fails, and a listener loads everything and filters on the client', async () => {
  jest.spyOn(console, 'error').mockReturnValue();
  const { database } = server.connect('indexes');
  const people = db.ref(database, 'people/demo');
  await db.set(people, { a: { age: 30 }, b: { age: 40 } });
  const old = db.query(people, db.orderByChild('age'), db.startAt(35));
  await expect(db.get(old)).rejects.toThrow('add ".indexOn": "age", for path "/people/demo", to the rules');
  const warned = jest.spyOn(console, 'warn').mockReturnValue();
  const snapshot = await new Promise<db.DataSnapshot>((resolve) => db.onValue(old, resolve, { onlyOnce: true }));
  expect(snapshot.val()).toEqual({ b: { age: 40 } });
  expect(warned.mock.lastCall?.join()).toContain('Using an unspecified index');
});

test('a listener receives added, changed and removed children, also for a limited query', async () => {
  const { database: writer } = server.connect('live');
  const { database: reader } = server.connect('live');
  const log = new Log();
  const rows = db.ref(reader, 'rows');
  db.onChildAdded(rows, ({ key }) => log.add(`+${key}`));
  db.onChildChanged(rows, (row) => log.add(`~${row.key}${row.val().n}`));
  db.onChildRemoved(rows, ({ key }) => log.add(`-${key}`));
  db.onValue(db.query(rows, db.orderByChild('n'), db.limitToLast(2)), (top) =>
    log.add(`top ${Object.keys(top.val() ?? {}).join('')}`),
  );
  db.onValue(db.ref(reader, 'rows/a/n'), (value) => log.add(`a.n ${value.val()}`));
  await log.waitFor('a.n null');
  await log.waitFor('top ');

  await db.set(db.ref(writer, 'rows'), { a: { n: 1 }, b: { n: 2 }, c: { n: 3 } });
  for (const line of ['+a', '+b', '+c', 'top bc', 'a.n 1']) await log.waitFor(line);
  await db.update(db.ref(writer), { 'rows/a/n': 9, 'other/x': 1 });
  for (const line of ['~a9', 'top ac', 'a.n 9']) await log.waitFor(line);
  log.lines.length = 0;
  await db.remove(db.ref(writer, 'rows/a'));
  for (const line of ['-a', 'top bc', 'a.n null']) await log.waitFor(line);
});

test('concurrent transactions lose no update', async () => {
  const clients = [server.connect('competing').database, server.connect('competing').database];
  const countUp = async (database: db.Database) => {
    for (let i = 0; i < 20; i++) {
      await db.runTransaction(db.ref(database, 'count'), (value: { n: number } | null) => ({
        n: (value?.n ?? 0) + 1,
        rest: { 2: true, 10: -1.5e-7, s: 'ü', f: 0.1 },
      }));
    }
  };
  await Promise.all(clients.map(countUp));
  expect((await db.get(db.ref(clients[0]!, 'count/n'))).val()).toBe(40);
});

test('runs onDisconnect writes, and sends missed changes after a reconnect', async () => {
  const { database: leaver } = server.connect('leaving');
  const { database: stayer } = server.connect('leaving');
  const log = new Log();
  db.onValue(db.ref(leaver, 'news'), (value) => log.add(`news ${value.val()}`));
  db.onValue(db.ref(stayer, 'here'), (value) => log.add(`here ${value.val()}`));
  await db.set(db.ref(leaver, 'here'), true);
  await db.onDisconnect(db.ref(leaver, 'here')).set(false);
  db.goOffline(leaver);
  await log.waitFor('here false');
  await db.set(db.ref(stayer, 'news'), 'good');
  db.goOnline(leaver);
  await log.waitFor('news good');
});
