import { randomInt } from 'node:crypto';

const CHARACTERS = '-0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ_abcdefghijklmnopqrstuvwxyz';
let last = { time: 0, random: [] as number[] };

function nextRandom(time: number): number[] {
  if (time !== last.time) return Array.from({ length: 12 }, () => randomInt(64));
  const random = [...last.random];
  let at = random.length - 1;
  while (at > 0 && random[at] === 63) random[at--] = 0;
  random[at] = ((random[at] ?? 0) + 1) % 64;
  return random;
}

/** Returns a key for a new child. Later keys sort after earlier ones, also within a millisecond. */
export function pushKey(time: number): string {
  last = { time, random: nextRandom(time) };
  const stamp = Array.from({ length: 8 }, (_, i) => Math.floor(time / 64 ** (7 - i)) % 64);
  return [...stamp, ...last.random].map((digit) => CHARACTERS[digit]).join('');
}
