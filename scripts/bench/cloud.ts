import { get, onValue, ref, set } from 'firebase/database';
import { createServer } from '../../backend/server';
import { connect, disconnectAll, firestore } from '../../backend/testClient';
import { type Measure, median } from './measure';

const ROUNDS = 100;

const time = async (work: (round: number) => Promise<unknown>): Promise<number> => {
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const start = performance.now();
    await work(round);
    times.push(performance.now() - start);
  }
  return median(times);
};

/** Connects listeners with the rounds that wait for them: `next` resolves when `saw` is called with its round. */
const arrivals = () => {
  const waiting = new Map<number, () => void>();
  return {
    saw: (round: unknown) => waiting.get(Number(round))?.(),
    next: (round: number) => new Promise<void>((resolve) => waiting.set(round, resolve)),
  };
};

/** Measures the local cloud through Firebase's SDK. */
export const cloud: Measure = async () => {
  const server = await createServer({ features: [] });
  const [one, other] = [connect(server, 'bench'), connect(server, 'bench')];
  const { doc, getDocFromServer, onSnapshot, setDoc } = firestore;

  const document = doc(one.documents, 'bench/one');
  const documentSeen = arrivals();
  const value = ref(one.database, 'bench');
  const valueSeen = arrivals();
  const write = (round: number) => setDoc(document, { round });
  const stops = [
    onSnapshot(doc(other.documents, 'bench/one'), (snapshot) => documentSeen.saw(snapshot.data()?.round)),
    onValue(ref(other.database, 'bench'), (snapshot) => valueSeen.saw(snapshot.val())),
  ];
  const rows = [
    { what: 'Writing a document', value: await time(write) },
    { what: 'Reading a document', value: await time(() => getDocFromServer(document)) },
    {
      what: 'A document reaches another device',
      value: await time((round) => Promise.all([documentSeen.next(ROUNDS + round), write(ROUNDS + round)])),
    },
    { what: 'Writing a value', value: await time((round) => set(value, round)) },
    { what: 'Reading a value', value: await time(() => get(value)) },
    {
      what: 'A value reaches another device',
      value: await time((round) => Promise.all([valueSeen.next(ROUNDS + round), set(value, ROUNDS + round)])),
    },
  ];
  for (const stop of stops) stop();
  await disconnectAll();
  await server.close();
  return rows.map((row) => ({ ...row, unit: 'ms' }));
};
