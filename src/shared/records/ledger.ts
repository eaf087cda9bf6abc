import { deviceKeys } from '#/shared/device/keys';
import { listeners } from '#/shared/listeners';
import { parsed } from '#/shared/parsed';
import type { Stored } from './defined';

/** What has become of an order. Unknown: it was sent, and the line died before the answer. */
export type Fate = 'done' | 'refused' | 'unknown';

export interface Named {
  /** Orders of one kind have one listener, who tells the user what became of them. */
  kind: string;
  /** Tells the order from others of its kind: until its fate is known, the same again is no second one. */
  about: string;
}

/** What the device keeps of an order until its fate is known. */
export interface Kept {
  key: string;
  /** Of its first document. */
  place: string;
  fills?: string;
}

/** The same for one that goes again by itself: all that is written. */
export interface Posted {
  values: Readonly<Stored>;
  draft?: string;
}

export const NAME = 'orders';

export async function readKept(): Promise<Readonly<Record<string, Kept | Posted>>> {
  return parsed(await deviceKeys.read(NAME).catch(() => null)) ?? {};
}

let stored: Promise<void> = Promise.resolve();

/** Remembers an order under its name, or forgets it. A device that cannot remember anything still sends. */
export function keep(name: string, order?: Kept | Posted): Promise<void> {
  stored = stored
    .then(async () => {
      const { [name]: _, ...others } = await readKept();
      await deviceKeys.save(NAME, JSON.stringify(order ? { ...others, [name]: order } : others));
    })
    .catch((error: unknown) => console.warn('An order was not remembered', error));
  return stored;
}

const underWay = new Map<string, Promise<Fate>>();
const ended = listeners();

export const isUnderWay = (name: string): boolean => underWay.has(name);
/** Tells whenever an order is no longer on its way, until the returned function is called. */
export const onEnd = ended.follow;

/** Sends an order, or joins whoever is sending it. */
export function once(name: string, send: () => Promise<Fate>): Promise<Fate> {
  const known = underWay.get(name);
  if (known) return known;
  const sending = send().finally(() => {
    underWay.delete(name);
    ended.tell();
  });
  underWay.set(name, sending);
  return sending;
}
