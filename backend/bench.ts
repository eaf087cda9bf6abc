import * as db from 'firebase/database';
import { createServer } from './server';
import { connect, disconnectAll, firestore as fs } from './testClient';

export interface Latency {
  name: string;
  /** Milliseconds: half of all, and 95 of 100, were at most this slow. */
  median: number;
  most: number;
}

const ROUNDS = 200;
const WARM_UP = 20;

async function measure(name: string, work: (round: number) => Promise<unknown>): Promise<Latency> {
  const times: number[] = [];
  for (let round = 0; round < ROUNDS + WARM_UP; round++) {
    const start = performance.now();
    await work(round);
    if (round >= WARM_UP) times.push(performance.now() - start);
  }
  times.sort((a, b) => a - b);
  const at = (part: number) => times[Math.floor(times.length * part)] ?? 0;
  return { name, median: at(0.5), most: at(0.95) };
}

/** Calls back for each value; `next` resolves when the given one has come. */
function listener() {
  let wanted: { value: unknown; resolve: () => void } | undefined;
  return {
    hear: (value: unknown) => {
      if (value === wanted?.value) wanted?.resolve();
    },
    next: (value: unknown) => new Promise<void>((resolve) => (wanted = { value, resolve })),
  };
}

/** How long the official SDK waits for the local cloud. "Heard" is from one client's write to another's listener. */
export async function measureCloud(): Promise<Latency[]> {
  const server = await createServer({ features: [] });
  const [writer, reader] = [connect(server, 'bench'), connect(server, 'bench')];
  const node = db.ref(writer.database, 'n');
  const doc = fs.doc(writer.documents, 'a/n');
  const [nodes, docs] = [listener(), listener()];
  db.onValue(db.ref(reader.database, 'heard'), (value) => nodes.hear(value.val()));
  fs.onSnapshot(fs.doc(reader.documents, 'a/heard'), (snapshot) => docs.hear(snapshot.get('n')));
  try {
    return [
      await measure('Realtime Database set', (n) => db.set(node, n)),
      await measure('Realtime Database get', () => db.get(node)),
      await measure('Realtime Database heard', (n) =>
        Promise.all([nodes.next(n), db.set(db.ref(writer.database, 'heard'), n)]),
      ),
      await measure('Firestore set', (n) => fs.setDoc(doc, { n })),
      await measure('Firestore get', () => fs.getDocFromServer(doc)),
      await measure('Firestore heard', (n) =>
        Promise.all([docs.next(n), fs.setDoc(fs.doc(writer.documents, 'a/heard'), { n })]),
      ),
    ];
  } finally {
    await disconnectAll();
    await server.close();
  }
}
