import { setTimeout as wait } from 'node:timers/promises';
import type { DocumentData, QueryConstraint, Transaction } from 'firebase/firestore';
import { fieldOverrides, indexes } from '../../../firestore.indexes.json';
import { firestore as fs } from '../../testClient';
import { Log } from '../../testLog';
import { testServer } from '../../testServer';
import { rejectionsSince } from '../rejections';

const server = testServer();

/** Adds an index that only the tests' queries need. */
const addIndex = (collectionGroup: string, ...fields: [fieldPath: string, order: string][]) =>
  indexes.push({
    collectionGroup,
    queryScope: 'COLLECTION',
    fields: fields.map(([fieldPath, order]) => ({ fieldPath, order })),
  });
addIndex('q', ['odd', 'ASCENDING'], ['n', 'DESCENDING']);
addIndex('rows', ['on', 'ASCENDING'], ['n', 'ASCENDING']);
addIndex('shops', ['city', 'ASCENDING'], ['stars', 'DESCENDING']);
addIndex('shops', ['open', 'ASCENDING'], ['stars', 'DESCENDING']);
fieldOverrides.push({
  collectionGroup: 'sub',
  fieldPath: 'k',
  indexes: [{ order: 'ASCENDING', queryScope: 'COLLECTION_GROUP' }],
});

test('stores values of every type, and updates single fields', async () => {
  const { documents: db } = server.connect('values');
  const doc = fs.doc(db, 'jobs/one');
  await fs.setDoc(doc, {
    text: 'Ünï😀',
    whole: 2 ** 40,
    part: 1.5,
    time: fs.Timestamp.fromMillis(1700000000123),
    place: new fs.GeoPoint(1, 2),
    bytes: fs.Bytes.fromUint8Array(new Uint8Array([1, 2, 255])),
    other: fs.doc(db, 'x/y'),
    nested: { a: 1, b: { c: 2 } },
    list: [1, 'two', { three: 3 }],
    nothing: null,
  });
  await fs.setDoc(doc, { nested: { a: 9 }, extra: true }, { merge: true });
  await fs.updateDoc(doc, { 'nested.b.c': 3, nothing: fs.deleteField() });
  await fs.updateDoc(doc, new fs.FieldPath('we.ird', 'k-e`y'), 5);
  const { time, place, bytes, other, ...rest } = (await fs.getDocFromServer(doc)).data() as DocumentData;
  expect([time.toMillis(), place.longitude, [...bytes.toUint8Array()], other.path]).toEqual([
    1700000000123,
    2,
    [1, 2, 255],
    'x/y',
  ]);
  expect(rest).toEqual({
    text: 'Ünï😀',
    whole: 2 ** 40,
    part: 1.5,
    nested: { a: 9, b: { c: 3 } },
    list: [1, 'two', { three: 3 }],
    extra: true,
    'we.ird': { 'k-e`y': 5 },
  });
});

test('applies server timestamps, increments and array changes, with the data set’s clock', async () => {
  const { documents: db } = server.connect('server-values');
  await server.sets.moveClock('server-values', Date.parse('2031-05-06T07:08:09Z'));
  const doc = fs.doc(db, 'jobs/one');
  await fs.setDoc(doc, { n: 1, tags: ['a', 'b'], at: fs.serverTimestamp() });
  await fs.updateDoc(doc, { n: fs.increment(2), half: fs.increment(0.5), tags: fs.arrayUnion('b', 'c') });
  const exchange = async (step: Transaction) =>
    void step.update(doc, { tags: fs.arrayRemove('a') }).update(doc, { tags: fs.arrayUnion('d') });
  await fs.runTransaction(db, exchange);
  const { at, ...rest } = (await fs.getDocFromServer(doc)).data() as DocumentData;
  expect(rest).toEqual({ n: 3, half: 0.5, tags: ['b', 'c', 'd'] });
  expect(at.toDate().toISOString()).toMatch(/^2031-05-06T07:08/);
});

test('applies a batch completely or not at all, and accepts writes after a failed one', async () => {
  const { documents: db } = server.connect('batches');
  const batch = fs.writeBatch(db).set(fs.doc(db, 'b/1'), { n: 1 }).update(fs.doc(db, 'b/missing'), { n: 2 });
  await expect(batch.commit()).rejects.toMatchObject({ code: 'not-found' });
  await fs.setDoc(fs.doc(db, 'b/2'), { n: 2 });
  const { docs } = await fs.getDocsFromServer(fs.collection(db, 'b'));
  expect(docs.map(({ id }) => id)).toEqual(['2']);
});

test('concurrent transactions lose no update', async () => {
  const clients = [server.connect('competing').documents, server.connect('competing').documents];
  await fs.setDoc(fs.doc(clients[0]!, 'c/n'), { n: 0 });
  const countUp = async (db: (typeof clients)[number]) => {
    const doc = fs.doc(db, 'c/n');
    for (let i = 0; i < 10; i++) {
      await fs.runTransaction(
        db,
        async (transaction) => transaction.update(doc, { n: (await transaction.get(doc)).get('n') + 1 }),
        { maxAttempts: 50 },
      );
    }
  };
  await Promise.all(clients.map(countUp));
  expect((await fs.getDocFromServer(fs.doc(clients[0]!, 'c/n'))).get('n')).toBe(20);
});

describe('queries', () => {
  const { where, orderBy, limit, limitToLast, startAfter, startAt, endAt, endBefore, documentId } = fs;
  let db: ReturnType<typeof server.connect>['documents'];

  beforeAll(async () => {
    ({ documents: db } = server.connect('queries'));
    const rows = [
      ['d1', 1, 'a', ['x']],
      ['d2', 2, 'b', ['y']],
      ['d3', 3, 'c', ['x', 'y']],
      ['d4', 4, 'd', []],
      ['d5', 5, null, ['z']],
    ] as const;
    const batch = fs.writeBatch(db).set(fs.doc(db, 'q/other'), { other: 1 });
    for (const [id, n, s, tags] of rows) batch.set(fs.doc(db, 'q', id), { n, s, tags, odd: n % 2 });
    batch.set(fs.doc(db, 'q/d1/sub/s1'), { k: 1 }).set(fs.doc(db, 'r/e/sub/s2'), { k: 2 });
    await batch.commit();
  });

  test.each<[string, QueryConstraint[], string]>([
    ['no constraint', [], 'd1 d2 d3 d4 d5 other'],
    ['equal', [where('n', '==', 2)], 'd2'],
    ['not equal', [where('n', '!=', 2)], 'd1 d3 d4 d5'],
    ['below', [where('n', '<', 3)], 'd1 d2'],
    ['up to', [where('n', '<=', 3)], 'd1 d2 d3'],
    ['above', [where('n', '>', 3)], 'd4 d5'],
    ['from', [where('n', '>=', 3)], 'd3 d4 d5'],
    ['another type', [where('s', '>', 1)], ''],
    ['one of', [where('s', 'in', ['a', 'd'])], 'd1 d4'],
    ['none of', [where('s', 'not-in', ['a', 'b'])], 'd3 d4'],
    ['list contains', [where('tags', 'array-contains', 'x')], 'd1 d3'],
    ['list contains one of', [where('tags', 'array-contains-any', ['x', 'z'])], 'd1 d3 d5'],
    ['null', [where('s', '==', null)], 'd5'],
    ['first two downwards', [orderBy('n', 'desc'), limit(2)], 'd5 d4'],
    ['last two', [orderBy('n'), limitToLast(2)], 'd4 d5'],
    ['by two fields', [orderBy('odd'), orderBy('n', 'desc')], 'd4 d2 d5 d3 d1'],
    ['between cursors', [orderBy('n'), startAfter(2), endAt(4)], 'd3 d4'],
    ['with cursors included and not', [orderBy('n'), startAt(2), endBefore(4)], 'd2 d3'],
    ['by name', [where(documentId(), 'in', ['d1', 'd5'])], 'd1 d5'],
    ['by range of names', [where(documentId(), '>=', 'd4'), where(documentId(), '<', 'e')], 'd4 d5'],
  ])('%s', async (_, constraints, expected) => {
    const { docs } = await fs.getDocsFromServer(fs.query(fs.collection(db, 'q'), ...constraints));
    expect(docs.map(({ id }) => id).join(' ')).toBe(expected);
  });

  test('the next page starts after the last document, also among documents with the same value', async () => {
    const page = fs.query(fs.collection(db, 'q'), orderBy('odd', 'desc'), limit(2));
    const { docs: first } = await fs.getDocsFromServer(page);
    const { docs: second } = await fs.getDocsFromServer(fs.query(page, startAfter(first[1])));
    expect([...first, ...second].map(({ id }) => id).join(' ')).toBe('d5 d3 d1 d4');
  });

  test('supports OR filters, collection groups and aggregations', async () => {
    const either = fs.query(fs.collection(db, 'q'), fs.or(where('n', '==', 1), where('s', '==', 'd')));
    expect((await fs.getDocsFromServer(either)).size).toBe(2);
    const group = await fs.getDocsFromServer(fs.query(fs.collectionGroup(db, 'sub'), where('k', '>=', 1)));
    expect(group.docs.map(({ ref }) => ref.path)).toEqual(['q/d1/sub/s1', 'r/e/sub/s2']);
    const figures = { count: fs.count(), sum: fs.sum('n'), mean: fs.average('n') };
    expect((await fs.getAggregateFromServer(fs.collection(db, 'q'), figures)).data()).toEqual({
      count: 6,
      sum: 15,
      mean: 3,
    });
  });
});

test('rejects a document over 1 MB, and a query with more than 30 values', async () => {
  const { documents: db } = server.connect('limits');
  const [doc, half] = [fs.doc(db, 'talks/one'), (letter: string) => letter.repeat(600_000)];
  await fs.setDoc(doc, { lines: [half('a')] });
  const grown = fs.updateDoc(doc, { lines: fs.arrayUnion(half('b')) });
  await expect(grown).rejects.toMatchObject({ code: 'invalid-argument' });
  const among = (count: number) =>
    fs.getDocsFromServer(fs.query(fs.collection(db, 'talks'), fs.where('n', 'in', [...Array(count).keys()])));
  await expect(among(30)).resolves.toMatchObject({ size: 0 });
  await expect(among(31)).rejects.toMatchObject({ code: 'invalid-argument' });
});

describe('a query and its index', () => {
  const { where, orderBy } = fs;
  const shops = () => fs.collection(server.connect('indexes').documents, 'shops');
  const [inCity, open, best] = [where('city', '==', 'Trat'), where('open', '==', true), orderBy('stars', 'desc')];
  beforeEach(() => void jest.spyOn(console, 'error').mockReturnValue());

  test.each<[string, QueryConstraint[]]>([
    ['equal values alone', [inCity, open, where('tags', 'array-contains', 'tea')]],
    ['one field that also sorts', [where('stars', '>', 2), best]],
    ['exactly the index', [inCity, best]],
    ['one of several values', [where('city', 'in', ['Trat', 'Nan']), where('stars', '>', 2), best]],
    ['two indexes with the same sort order', [inCity, open, best]],
  ])('no index is missing: %s', async (_, constraints) => {
    await expect(fs.getDocsFromServer(fs.query(shops(), ...constraints))).resolves.toMatchObject({ size: 0 });
  });

  test.each<[string, QueryConstraint[], string]>([
    ['the other direction', [inCity, orderBy('stars')], 'city ASCENDING, stars ASCENDING'],
    ['a range', [inCity, where('stars', '>', 2)], 'city ASCENDING, stars ASCENDING'],
    ['another field', [inCity, where('size', '==', 1), best], 'city ASCENDING, size ASCENDING, stars DESCENDING'],
    ['a list', [where('tags', 'array-contains', 'tea'), best], 'tags CONTAINS, stars DESCENDING'],
    ['two sorted fields', [best, orderBy('name')], 'stars DESCENDING, name ASCENDING'],
  ])('the query and its count fail without an index: %s', async (_, constraints, fields) => {
    const query = fs.query(shops(), ...constraints);
    const results = await Promise.allSettled([fs.getDocsFromServer(query), fs.getCountFromServer(query)]);
    for (const result of results) {
      const { code, message } = (result as PromiseRejectedResult).reason;
      const index = JSON.parse(message.slice(message.indexOf('{')));
      expect(code).toBe('failed-precondition');
      expect(index).toMatchObject({ collectionGroup: 'shops', queryScope: 'COLLECTION' });
      const named = index.fields.map((field: Record<string, string>) => Object.values(field).join(' '));
      expect(named.join(', ')).toBe(fields);
    }
  });

  test('a missing index is recorded each time, and logged once', async () => {
    const query = fs.query(shops(), inCity, orderBy('rent'));
    for (const lines of [1, 0]) {
      const start = Date.now();
      jest.mocked(console.error).mockClear();
      await expect(fs.getDocsFromServer(query)).rejects.toThrow('requires an index');
      expect(rejectionsSince(start)).toEqual([expect.stringContaining('rent')]);
      expect(console.error).toHaveBeenCalledTimes(lines);
      await wait(2);
    }
  });

  test('a collection group query fails without an index, and other listeners stay active', async () => {
    const { documents: db } = server.connect('indexes');
    const log = new Log();
    fs.onSnapshot(fs.doc(db, 'shops/one'), (shop) => log.add(`stars ${shop.get('stars')}`));
    const inAllCollections = fs.query(fs.collectionGroup(db, 'shops'), inCity);
    fs.onSnapshot(inAllCollections, {
      next: () => log.add('answered'),
      error: ({ message }) => log.add(message.replace(/^.*"indexes".*(\{.*?\}).*$/, 'lacks $1')),
    });
    await log.waitFor('lacks {"order":"ASCENDING","queryScope":"COLLECTION_GROUP"}');
    await fs.setDoc(fs.doc(db, 'shops/one'), { stars: 5 });
    await log.waitFor('stars 5');
  });
});

test('a listener receives added, changed and removed documents, and a limited query is filled up again', async () => {
  const { documents: writer } = server.connect('live');
  const { documents: reader } = server.connect('live');
  const log = new Log();
  const rows = fs.query(fs.collection(reader, 'rows'), fs.where('on', '==', true), fs.orderBy('n'), fs.limit(2));
  fs.onSnapshot(rows, (snapshot) => {
    for (const { type, doc } of snapshot.docChanges()) log.add(`${type} ${doc.id} ${doc.get('n')}`);
    log.add('snapshot');
  });
  fs.onSnapshot(fs.doc(reader, 'rows/x'), (snapshot) => log.add(`x is ${snapshot.get('n')}`));
  await log.waitFor('snapshot');
  await log.waitFor('x is undefined');
  const row = (id: string) => fs.doc(writer, 'rows', id);

  await fs.setDoc(row('x'), { on: true, n: 1 });
  await fs.setDoc(row('y'), { on: true, n: 2 });
  await fs.setDoc(row('z'), { on: true, n: 3 });
  await log.waitFor('added y 2');
  await fs.updateDoc(row('x'), { n: 1.5 });
  await log.waitFor('modified x 1.5');
  await fs.updateDoc(row('x'), { on: false });
  await log.waitFor('removed x 1.5');
  await log.waitFor('added z 3');
  await fs.deleteDoc(row('y'));
  await log.waitFor('removed y 2');
});

test('after a disconnect, a client receives missed changes and deletions, and its offline writes are sent', async () => {
  const { documents: writer } = server.connect('away');
  const { documents: reader } = server.connect('away');
  const log = new Log();
  for (const id of ['1', '2', '3']) await fs.setDoc(fs.doc(writer, 'rows', id), { n: 1 });
  fs.onSnapshot(fs.collection(reader, 'rows'), ({ docs }) =>
    log.add(docs.map((doc) => doc.id + doc.get('n')).join(' ')),
  );
  await log.waitFor('11 21 31');
  await fs.disableNetwork(reader);
  const written = fs.setDoc(fs.doc(reader, 'rows/9'), { n: 9 });
  await log.waitFor('11 21 31 99');
  await fs.deleteDoc(fs.doc(writer, 'rows/2'));
  await fs.updateDoc(fs.doc(writer, 'rows/3'), { n: 4 });
  await fs.enableNetwork(reader);
  await written;
  await log.waitFor('11 34 99');
});
