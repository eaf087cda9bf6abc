import initSqlJs, { type Database } from 'sql.js';

let mockSql: Database;
jest.mock('expo-sqlite', () => ({
  openDatabaseSync: () => ({
    execSync: (sql: string) => mockSql.run(sql),
    runSync: (sql: string, ...values: string[]) => mockSql.run(sql, values),
    getAllSync(sql: string) {
      const query = mockSql.prepare(sql);
      const rows = [];
      while (query.step()) rows.push(query.getAsObject());
      query.free();
      return rows;
    },
    withTransactionSync(work: () => void) {
      mockSql.run('BEGIN');
      try {
        work();
        mockSql.run('COMMIT');
      } catch (error) {
        mockSql.run('ROLLBACK');
        throw error;
      }
    },
  }),
}));

const entries = new Map<string, string>();
let space = Number.POSITIVE_INFINITY;

/** A `localStorage` with limited space. Its entries are also its own properties. */
const browserStore = new Proxy(
  {
    getItem: (key: string) => entries.get(key) ?? null,
    removeItem: (key: string) => void entries.delete(key),
    setItem(key: string, value: string) {
      const used = [...entries].reduce((sum, [name, text]) => sum + (name === key ? 0 : text.length), 0);
      if (used + value.length > space) throw new Error('QuotaExceededError');
      entries.set(key, value);
    },
  },
  {
    ownKeys: () => [...entries.keys()],
    getOwnPropertyDescriptor: () => ({ enumerable: true, configurable: true }),
  },
);

/** Restarts the app, which reads the database again. */
function start(platform: 'device' | 'browser') {
  jest.resetModules();
  jest.doMock('../reports', () => ({ reports: { error: jest.fn() } }));
  jest.doMock('./storage', () => jest.requireActual(`./storage${platform === 'device' ? '.native' : ''}.ts`));
  return jest.requireActual<typeof import('./index')>('./index').models;
}

beforeEach(async () => {
  mockSql = new (await initSqlJs()).Database();
  entries.clear();
  space = Number.POSITIVE_INFINITY;
  Object.assign(globalThis, { localStorage: browserStore });
});

const user = { email: 'a@x.com', firstname: 'Ann', lastname: '', company: 'x', language: 'en', get_question: 'Y' };

describe.each(['device', 'browser'] as const)('on a %s', (platform) => {
  test('rows survive a restart, and an upsert keeps the fields that are not given or undefined', () => {
    let models = start(platform);
    models.write(() => {
      models.create('UserLogin', { ...user, coin: 3 });
      models.upsert('config', { id: 39, type: 'townhall', value: 7 });
      models.upsert('config', { id: 39, type: 'townhall', value: undefined, valuestring: 'today' });
      models.create('running_track', { type: 'today', email: 'b@x.com', distance: 1 });
    });
    models = start(platform);
    expect(models.user()).toMatchObject({ ...user, coin: 3, timezone: 7, animate: true, boss: null });
    expect(models.get('config', 39)).toMatchObject({ value: 7, valuestring: 'today' });
    models.write(() => models.create('running_track', { type: 'today', email: 'b@x.com', distance: 1 }));
    expect(models.find('running_track', { email: 'b@x.com' })).toHaveLength(2);
  });

  test('a damaged row is deleted, and the others stay', () => {
    let models = start(platform);
    models.write(() => {
      models.create('UserLogin', user);
      models.upsert('config', { id: 39, type: 'townhall', value: 7 });
      models.upsert('config', { id: 40, type: 'village', value: 8 });
    });
    if (platform === 'device') mockSql.run(`UPDATE row SET value = substr(value, 1, 9) WHERE id = '39'`);
    for (const [key, text] of entries) if (key.includes('"39"')) entries.set(key, text.slice(0, 9));
    for (let starts = 0; starts < 2; starts++) {
      models = start(platform);
      expect(models.find('config').map(({ id }) => id)).toEqual([40]);
      expect(models.user()).toMatchObject(user);
      const { reports } = jest.requireMock<typeof import('../reports')>('../reports');
      expect(reports.error).toHaveBeenCalledTimes(starts === 0 ? 1 : 0);
    }
  });

  test('a row of an earlier version gets the current fields, and can be changed', () => {
    start(platform);
    const storage = jest.requireMock<typeof import('./storage')>('./storage').storage;
    const { lastname: _, ...known } = user;
    const row = { ...known, coin: 3, sound: 'loud', nickname: 'Annie' };
    storage.commit([{ schema: 'UserLogin', id: user.email, row }]);
    const models = start(platform);
    models.write(() => models.upsert('UserLogin', { email: user.email, gem: 1 }));
    expect(models.user()).toMatchObject({
      ...known,
      lastname: '',
      coin: 3,
      gem: 1,
      timezone: 7,
      boss: null,
      sound: true,
    });
    expect(models.user()).not.toHaveProperty('nickname');
  });

  test('a failed write changes nothing', () => {
    let models = start(platform);
    models.write(() => models.create('UserLogin', user));
    const emptyThenFail = () =>
      models.write(() => {
        models.clear();
        models.create('config', { id: 1, type: 'a' });
        models.create('config', { id: 1, type: 'b' });
      });
    expect(emptyThenFail).toThrow('exists already');
    expect(() => models.write(() => models.upsert('UserLogin', { email: user.email, coin: Number.NaN }))).toThrow(
      'coin',
    );
    expect(models.user()).toMatchObject(user);
    models = start(platform);
    expect(models.user()).toMatchObject({ ...user, coin: 0 });
    expect(models.find('config')).toEqual([]);
  });
});

test('a write that does not fit into localStorage changes nothing, and the app still starts', () => {
  const models = start('browser');
  models.write(() => models.create('townhall', { key: 'old', data: 'short' }));
  space = 1000;
  const tooMuch = () =>
    models.write(() => {
      models.upsert('townhall', { key: 'old', data: 'changed' });
      models.create('townhall', { key: 'new', data: 'x'.repeat(600) });
    });
  expect(tooMuch).toThrow('Quota');
  expect(models.find('townhall')).toEqual([{ key: 'old', data: 'short' }]);
  expect(start('browser').find('townhall')).toEqual([{ key: 'old', data: 'short' }]);
});

test('rows can be changed and deleted while localStorage is full', () => {
  const models = start('browser');
  models.write(() => models.create('townhall', { key: 'a', data: 'one' }));
  space = 0;
  for (const text of entries.values()) space += text.length;
  models.write(() => models.upsert('townhall', { key: 'a', data: 'two' }));
  expect(start('browser').find('townhall')).toEqual([{ key: 'a', data: 'two' }]);
  models.write(() => models.clear());
  expect(start('browser').find('townhall')).toEqual([]);
});

test('tryWrite logs a warning if the device is full', () => {
  const models = start('browser');
  space = 0;
  const warned = jest.spyOn(console, 'warn').mockImplementation();
  expect(models.tryWrite(() => models.create('townhall', { key: 'a' }), 'No copy')).toBeUndefined();
  expect([models.find('townhall'), warned.mock.lastCall?.[0]]).toEqual([[], 'No copy']);
});

test('a write that was interrupted by closing the page is completed at the next start', () => {
  const models = start('browser');
  models.write(() => models.create('townhall', { key: 'a', data: 'one' }));
  const [prefix = ''] = [...entries.keys()][0]?.split('row:') ?? [];
  entries.set(
    `${prefix}rows-pending`,
    JSON.stringify([
      { schema: 'townhall', id: 'a' },
      { schema: 'townhall', id: 'b', row: { key: 'b', data: 'two' } },
    ]),
  );
  expect(start('browser').find('townhall')).toEqual([{ key: 'b', data: 'two' }]);
});

test('a late change in one tab does not restore a row that another tab has deleted', () => {
  const one = start('browser');
  one.write(() => one.create('townhall', { key: 'a', data: 'one' }));
  const late = start('browser');
  one.write(() => one.clear());
  late.write(() => {
    late.upsert('townhall', { key: 'a', data: 'late' });
    late.create('townhall', { key: 'b' });
  });
  expect(start('browser').find('townhall')).toEqual([{ key: 'b', data: null }]);
  one.write(() => one.create('townhall', { key: 'a', data: 'again' }));
  expect(start('browser').find('townhall', { key: 'a' })).toEqual([{ key: 'a', data: 'again' }]);
});
