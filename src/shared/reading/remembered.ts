import { inBackground } from '#/shared/inBackground';
import { listeners } from '#/shared/listeners';
import { currentUser } from '#/shared/user';
import { aboutOf, type Copy, type Place, slotOf } from './places';
import { keepLike, type Reader } from './question';
import { onOtherReader } from './reader';

const places = new WeakMap<Reader, Place>();
/** By the name of their slot. */
const copies = new Map<string, Copy | undefined>();
const { follow, tell } = listeners();

export const followCopies = follow;

onOtherReader(() => copies.clear());

function find({ name, read }: ReturnType<typeof slotOf>): void {
  const wanted = currentUser()?.email;
  const found = read();
  if (!(found instanceof Promise)) {
    copies.set(name, found);
    return;
  }
  copies.set(name, undefined);
  const arrived = (copy: Copy | undefined) => {
    // The cloud may have been quicker, or somebody else may have signed in.
    if (copies.get(name) || currentUser()?.email !== wanted) return;
    copies.set(name, copy);
    tell();
  };
  inBackground(found.then(arrived), 'The phone has lost its own copy');
}

function keep(place: Place, args: readonly unknown[], answer: unknown): void {
  const { name, save } = slotOf(place, args);
  const copy = { about: aboutOf(args), answer: answer ?? null };
  copies.set(name, copy);
  inBackground(save(copy), 'The phone keeps no copy');
}

/** A reader that shows what another one keeps in this place, until it has answered itself. */
export function showing<T, Args extends unknown[]>(place: Place, read: Reader<T, Args>): Reader<T, Args> {
  places.set(read, place);
  return read;
}

/**
 * A reader whose last answer stays on the phone: it shows whenever the app is opened, until the cloud has answered.
 * `remembered('directReports', kept(60, read))`. It leaves with its user.
 */
export function remembered<T, Args extends unknown[]>(place: Place, read: Reader<T, Args>): Reader<T, Args> {
  const remembering: Reader<T, Args> = async (...args) => {
    const reader = currentUser()?.email;
    const answer = await read(...args);
    if (currentUser()?.email === reader) keep(place, args, answer);
    return answer;
  };
  return keepLike(read, showing(place, remembering));
}

/** The phone's own copy of an answer, as far as it has one. */
export function copyOf(read: Reader, args: readonly unknown[]): unknown {
  const place = places.get(read);
  if (!place) return undefined;
  const slot = slotOf(place, args);
  if (!copies.has(slot.name)) find(slot);
  const copy = copies.get(slot.name);
  return copy?.about === aboutOf(args) ? copy.answer : undefined;
}
