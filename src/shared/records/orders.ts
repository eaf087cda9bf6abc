import { deviceKeys } from '#/shared/device/keys';
import { listeners } from '#/shared/listeners';
import { parsed } from '#/shared/parsed';
import { inTime, within } from '#/shared/within';
import type { Stored } from './defined';
import { inTransaction, newDocumentId, readDocument } from './documents';
import { pause } from './line';

/** What has become of an order. Unknown: it was sent, and the line died before the answer. */
export type Fate = 'done' | 'refused' | 'unknown';

export interface Order {
  /** Orders of one kind have one listener, who tells the user what became of them. */
  kind: string;
  /** Tells the order from others of its kind: until its fate is known, the same again is no second one. */
  about: string;
  /** New documents by their paths, written together or not at all. The first one tells whether they were. */
  documents(key: string): Readonly<Record<string, Stored>>;
  /** Where the documents exist before: the field of the first one that nobody has written yet. The others stay. */
  fills?: string;
}

/** What the device keeps of an order until its fate is known. */
interface Kept extends Pick<Order, 'fills'> {
  key: string;
  /** Of its first document. */
  place: string;
}

const NAME = 'orders';
const SECONDS = 10;
const SECONDS_TO_MAKE_SURE = 5;
const PAUSE = 5000;

async function readKept(): Promise<Readonly<Record<string, Kept>>> {
  return parsed(await deviceKeys.read(NAME).catch(() => null)) ?? {};
}

let stored: Promise<void> = Promise.resolve();

/** Remembers an order under its name, or forgets it. A device that cannot remember anything still sends. */
function keep(name: string, order?: Kept): Promise<void> {
  stored = stored
    .then(async () => {
      const { [name]: _, ...others } = await readKept();
      await deviceKeys.save(NAME, JSON.stringify(order ? { ...others, [name]: order } : others));
    })
    .catch((error: unknown) => console.warn('An order was not remembered', error));
  return stored;
}

const underWay = new Map<string, Promise<Fate>>();
/** Places of documents that may still arrive, though nobody waits for them any more. */
const onTheLine = new Set<string>();
const ended = listeners();

const isWritten = (document: Stored | null, fills?: string): boolean =>
  document !== null && (fills === undefined || Boolean(document[fills]));

async function fateOf({ place, fills }: Kept): Promise<Fate> {
  const found = await inTime(
    SECONDS_TO_MAKE_SURE,
    readDocument(place).then((document) => isWritten(document, fills)),
  );
  if (found) return 'done';
  return found === undefined || onTheLine.has(place) ? 'unknown' : 'refused';
}

/** Writes what is not there yet. `sentBefore`: an earlier attempt may have arrived. */
async function write(kept: Kept, documents: Readonly<Stored>, sentBefore: boolean): Promise<Fate> {
  const { place, fills } = kept;
  let mayArrive = sentBefore;
  try {
    await within(SECONDS, (request) =>
      inTransaction(async ({ read, set, update }) => {
        const isThere = isWritten(await read(place), fills);
        // What is given up before it was sent never goes out.
        if (request.aborted) throw new Error('It was given up');
        if (isThere) return;
        mayArrive = true;
        onTheLine.add(place);
        for (const [path, data] of Object.entries(documents)) (fills ? update : set)(path, data);
      }).finally(() => onTheLine.delete(place)),
    );
    return 'done';
  } catch (error) {
    console.warn('An order was not answered', error);
    return mayArrive ? fateOf(kept) : 'refused';
  }
}

async function send(name: string, order: Order): Promise<Fate> {
  const known = (await readKept())[name];
  const key = known?.key ?? (await newDocumentId(NAME));
  const documents = order.documents(key);
  const [place = ''] = Object.keys(documents);
  const kept = { key, place, fills: order.fills };
  await keep(name, kept);
  const fate = await write(kept, documents, known !== undefined);
  if (fate !== 'unknown') await keep(name);
  return fate;
}

/**
 * Writes what must arrive once: money, places, words. Refused is final: it does not go out later. After "unknown" the
 * order may be sent again, and `followFates` tells what became of it.
 */
export function sendOnce(order: Order): Promise<Fate> {
  const name = `${order.kind}/${order.about}`;
  const known = underWay.get(name);
  if (known) return known;
  const sending = send(name, order).finally(() => {
    underWay.delete(name);
    ended.tell();
  });
  underWay.set(name, sending);
  return sending;
}

/**
 * Asks the cloud for every order of a kind whose fate is unknown, also from before the app was closed, as soon as there
 * is a line. Tells each fate once, until the returned function is called.
 */
export function followFates(kind: string, tell: (fate: Exclude<Fate, 'unknown'>, about: string) => void): () => void {
  let open = true;
  const asked = new Set<string>();
  const isKept = async (name: string) => open && !underWay.has(name) && name in (await readKept());

  const settle = async (name: string, order: Kept) => {
    while (await isKept(name)) {
      const fate = await fateOf(order);
      if (fate === 'unknown') await pause(PAUSE);
      else if (await isKept(name)) {
        await keep(name);
        tell(fate, name.slice(kind.length + 1));
      }
    }
    asked.delete(name);
  };
  const ask = async () => {
    for (const [name, order] of Object.entries(await readKept())) {
      if (asked.has(name) || !name.startsWith(`${kind}/`)) continue;
      asked.add(name);
      void settle(name, order);
    }
  };
  const stop = ended.follow(() => void ask());
  void ask();
  return () => {
    open = false;
    stop();
  };
}
