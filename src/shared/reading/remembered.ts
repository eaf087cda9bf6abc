import { type ConfigName, isConfigName, readConfig, saveConfig } from '#/app/models/config';
import { type DeviceKey, deviceKeys } from '#/shared/device/keys';
import { inBackground } from '#/shared/inBackground';
import { listeners } from '#/shared/listeners';
import { parsed } from '#/shared/parsed';
import { currentUser } from '#/shared/user';
import { keepLike, type Reader } from './question';
import { onOtherReader } from './reader';

/** Where the phone has the copy: in a row, which is there at once, or under a device key. */
type Place = ConfigName | DeviceKey;

interface Copy {
  /** The arguments that it answers. */
  about: string;
  answer: unknown;
}

const places = new WeakMap<Reader, Place>();
const copies = new Map<Place, Copy | undefined>();
const { follow, tell } = listeners();

export const followCopies = follow;

onOtherReader(() => copies.clear());

/** An older app has kept answers without what they are about. */
function copyIn(text: string | null | undefined): Copy | undefined {
  const copy = parsed<Partial<Copy>>(text);
  return typeof copy?.about === 'string' && copy.answer !== undefined ? (copy as Copy) : undefined;
}

function find(place: Place): void {
  if (isConfigName(place)) {
    copies.set(place, copyIn(readConfig(place)?.valuestring));
    return;
  }
  const wanted = currentUser()?.email;
  copies.set(place, undefined);
  const found = (text: string | null) => {
    // The cloud may have been quicker, or somebody else may have signed in.
    if (copies.get(place) || currentUser()?.email !== wanted) return;
    copies.set(place, copyIn(text));
    tell();
  };
  inBackground(deviceKeys.read(place).then(found), 'The phone has lost its own copy');
}

function keep(place: Place, copy: Copy): void {
  copies.set(place, copy);
  const text = JSON.stringify(copy);
  if (isConfigName(place)) saveConfig(place, { valuestring: text });
  else inBackground(deviceKeys.save(place, text), 'The phone keeps no copy');
}

/**
 * A reader whose last answer stays on the phone: it shows whenever the app is opened, until the cloud has answered.
 * `remembered('directReports', kept(60, read))`. It leaves with its user.
 */
export function remembered<T, Args extends unknown[]>(place: Place, read: Reader<T, Args>): Reader<T, Args> {
  const remembering: Reader<T, Args> = async (...args) => {
    const reader = currentUser()?.email;
    const answer = await read(...args);
    if (currentUser()?.email === reader) keep(place, { about: JSON.stringify(args), answer: answer ?? null });
    return answer;
  };
  places.set(remembering, place);
  return keepLike(read, remembering);
}

/** The phone's own copy of an answer, as far as it has one. */
export function copyOf(read: Reader, args: readonly unknown[]): unknown {
  const place = places.get(read);
  if (!place) return undefined;
  if (!copies.has(place)) find(place);
  const copy = copies.get(place);
  return copy?.about === JSON.stringify(args) ? copy.answer : undefined;
}
