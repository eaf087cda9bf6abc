import { alone } from '#/shared/device/alone';
import { currentUser } from '#/shared/user';
import { inTime, within } from '#/shared/within';
import { decisionIn, untilDecided } from './decision';
import type { Stored } from './defined';
import { deliver, Refusal } from './deliver';
import { followDocument, inTransaction, newDocumentId, readDocument } from './documents';
import { type Fate, isUnderWay, type Kept, keep, NAME, type Named, once, onEnd, readKept } from './ledger';
import { pause } from './line';
import { type Posting, post } from './postings';

export type { Fate } from './ledger';

export interface Order extends Named {
  /** New documents by their paths, written together or not at all. The first one tells whether they were. */
  documents(key: string): Readonly<Record<string, Stored>>;
  /** Where the documents exist before: the field of the first one that nobody has written yet. The others stay. */
  fills?: string;
  /** A new record of the realtime database, by its path, that goes once the documents are there. */
  followedBy?(key: string): Readonly<Stored>;
  /** The back end may say no: `decisionIn` reads it from the first document. */
  decided?: boolean;
}

const SECONDS = 10;
const SECONDS_TO_MAKE_SURE = 5;
const PAUSE = 5000;
const LONGEST_WAY = 30_000;

/** Whether what was written to these places may still arrive, though nobody waits for it any more. */
const isOnTheLine = new Map<string, boolean>();

/** The same of what another tab has sent, or the app before it was closed: a busy back end takes its time. */
const mayArrive = ({ place, sent = 0 }: Kept): boolean =>
  isOnTheLine.get(place) ?? Math.abs(Date.now() - sent) < LONGEST_WAY;

const isWritten = (document: Stored | null, fills?: string): boolean =>
  document !== null && (fills === undefined || Boolean(document[fills]));

async function fateOf(kept: Kept): Promise<Fate> {
  const document = await inTime(SECONDS_TO_MAKE_SURE, readDocument(kept.place));
  if (document && isWritten(document, kept.fills)) return decisionIn(document) ?? 'done';
  if (document === null && kept.arrived) return 'done';
  return document === undefined || mayArrive(kept) ? 'unknown' : 'refused';
}

/** It arrives as soon as there is a line, also after the app was closed. */
function follow({ key, followedBy }: Kept): void {
  if (followedBy) void sendOnce({ kind: 'following', about: key, values: () => followedBy });
}

/** The app was closed before anybody knew whether an order has arrived. `followFates` tells its user. */
export async function followLate(kept: Kept): Promise<void> {
  if (kept.followedBy && (await fateOf(kept)) === 'done') follow(kept);
}

/** What the back end makes of an order that has arrived. */
const decisionOn = async ({ place }: Kept): Promise<Fate> =>
  (await inTime(
    SECONDS,
    untilDecided((...telling) => followDocument(place, ...telling), decisionIn),
  )) ?? 'unknown';

/** Writes what is not there yet. `sentBefore`: an earlier attempt may have arrived. */
async function writeDocuments(kept: Kept, documents: Readonly<Stored>, sentBefore: boolean): Promise<Fate> {
  const { place, fills } = kept;
  let isSent = sentBefore;
  let isTaken = false;
  try {
    await within(SECONDS, (request) =>
      inTransaction(async ({ read, set, update }) => {
        const isThere = isWritten(await read(place), fills);
        // What is given up before it was sent never goes out.
        if (request.aborted) throw new Error('It was given up');
        isTaken = isThere && !isSent;
        if (isThere) return;
        isSent = true;
        isOnTheLine.set(place, true);
        for (const [path, data] of Object.entries(documents)) (fills ? update : set)(path, data);
      }).finally(() => isOnTheLine.has(place) && isOnTheLine.set(place, false)),
    );
    return isTaken ? 'declined' : 'done';
  } catch (error) {
    console.warn('An order was not answered', error);
    return isSent ? fateOf(kept) : 'refused';
  }
}

/** Gives an order its key, and has the device keep it. */
async function keepOrder(name: string, order: Order, goesAgain: boolean) {
  const found = (await readKept())[name];
  const known = found && 'key' in found ? found : undefined;
  const key = known?.key ?? (await newDocumentId(NAME));
  const documents = order.documents(key);
  const [place = ''] = Object.keys(documents);
  const { fills, draft } = order;
  const followedBy = order.followedBy?.(key);
  const sent = { sent: Date.now(), arrived: known?.arrived };
  const kept: Kept = { key, place, fills, followedBy, ...sent, ...(goesAgain && { documents, draft }) };
  await keep(name, kept);
  return { kept, documents, isKnown: known !== undefined };
}

async function send(name: string, order: Order, goesAgain: boolean): Promise<Fate> {
  const { kept, documents, isKnown } = await keepOrder(name, order, goesAgain);
  const written = kept.arrived ? 'done' : await writeDocuments(kept, documents, isKnown);
  if (written === 'done') follow(kept);
  const isOpen = written === 'done' && order.decided;
  // The app may be closed before the back end has decided.
  if (isOpen) void keep(name, { ...kept, arrived: true });
  const fate = isOpen ? await decisionOn(kept) : written;
  if (fate !== 'unknown') await keep(name);
  return fate;
}

const nameOf = ({ kind, about }: Named): string => `${kind}/${about}`;

/**
 * Writes what must arrive once: money, places, words. Refused is final: it does not go out later. After "unknown" the
 * order may be sent again, and `followFates` tells what became of it.
 */
export function sendOnce(order: Order | Posting): Promise<Fate> {
  const name = nameOf(order);
  return once(name, () => ('values' in order ? post(name, order) : send(name, order, false)));
}

/**
 * The same for a form that stays as it is until the fate of its order is known, which may take until there is a line.
 * Whoever leaves it meanwhile, or closes the app, still wants it sent: its documents hold plain values only. Whoever signs
 * out does not.
 */
export function sendSurely(order: Order): Promise<'done' | 'refused'> {
  const name = nameOf(order);
  const email = currentUser()?.email;
  const attempt = async (): Promise<'done' | 'refused'> => {
    const fate = await send(name, order, true);
    if (fate !== 'unknown') return fate === 'done' ? fate : 'refused';
    await pause(PAUSE);
    return currentUser()?.email === email ? attempt() : 'refused';
  };
  return once(name, attempt);
}

/** Sends an order until it has arrived, unless what it belongs to is gone. */
export const sendAgain = (name: string, kept: Kept): Promise<Fate> =>
  deliver(name, async () => {
    const fate = await writeDocuments(kept, kept.documents ?? {}, true);
    if (fate === 'done') return fate;
    const isGone = fate === 'refused' && kept.fills && (await readDocument(kept.place)) === null;
    throw isGone ? new Refusal('There is nothing to change any more') : new Error('The cloud has not taken it');
  });

/** For documents of plain values that nobody waits for: in the end they are there, also after the app was closed. */
export function sendInTheEnd(order: Order): Promise<Fate> {
  const name = nameOf(order);
  const send = async () => sendAgain(name, (await keepOrder(name, order, true)).kept);
  return once(name, () => send().catch((): Fate => 'refused'));
}

/**
 * Asks the cloud for every order of a kind whose fate is unknown, also from before the app was closed, as soon as there
 * is a line. Tells each fate once, until the returned function is called.
 */
export function followFates(kind: string, tell: (fate: Exclude<Fate, 'unknown'>, about: string) => void): () => void {
  let open = true;
  const asked = new Set<string>();
  const isKept = async (name: string) => open && !isUnderWay(name) && name in (await readKept());

  const settle = async (name: string, order: Kept) => {
    while (await isKept(name)) {
      // Another tab may still be sending it.
      const fate = await alone(name, () => fateOf(order));
      if (fate === 'unknown') await pause(PAUSE);
      else if (await isKept(name)) {
        if (fate === 'done') follow(order);
        await keep(name);
        tell(fate, name.slice(kind.length + 1));
      }
    }
    asked.delete(name);
  };
  const ask = async () => {
    for (const [name, order] of Object.entries(await readKept())) {
      if (asked.has(name) || !name.startsWith(`${kind}/`) || !('place' in order)) continue;
      asked.add(name);
      void settle(name, order);
    }
  };
  const stop = onEnd(() => void ask());
  void ask();
  return () => {
    open = false;
    stop();
  };
}
