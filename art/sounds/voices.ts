/** Instruments, and the export as a WAV file. */
const rate = 44100;
export type Voice = (t: number) => number;
const two = Math.PI * 2;
const halfTones = ['C', 'C#', 'D', 'D#', 'E', 'F', 'F#', 'G', 'G#', 'A', 'A#', 'B'];
/** "A4" is 440 Hz */
const hz = (note: string) => 440 * 2 ** ((halfTones.indexOf(note.slice(0, -1)) - 9) / 12 + Number(note.slice(-1)) - 4);
const env = (t: number, len: number, attack = 0.004) =>
  t < 0 || t > len ? 0 : Math.min(1, t / attack) * Math.exp((-4.6 * t) / len) * Math.min(1, (len - t) / 0.01);
/** a bright bell: coins, gems */
export const bell =
  (n: string, at: number, len = 0.6, vol = 0.5): Voice =>
  (x) => {
    const t = x - at,
      f = hz(n);
    return (
      vol *
      env(t, len) *
      (Math.sin(two * f * t) +
        0.45 * Math.sin(two * f * 2.76 * t) * Math.exp(-9 * t) +
        0.2 * Math.sin(two * f * 5.4 * t) * Math.exp(-18 * t))
    );
  };
/** a soft wooden note: motifs */
export const wood =
  (n: string, at: number, len = 0.5, vol = 0.5): Voice =>
  (x) => {
    const t = x - at,
      f = hz(n);
    return (
      vol *
      env(t, len, 0.006) *
      (Math.sin(two * f * t) + 0.3 * Math.sin(two * f * 4 * t) * Math.exp(-22 * t) + 0.18 * Math.sin(two * f * 2 * t))
    );
  };
/** a warm brass-like chord tone: fanfares */
export const horn =
  (n: string, at: number, len = 0.9, vol = 0.25): Voice =>
  (x) => {
    const t = x - at,
      f = hz(n);
    if (t < 0 || t > len) return 0;
    const a = Math.min(1, t / 0.05) * Math.min(1, (len - t) / 0.25);
    let s = 0;
    for (let k = 1; k < 7; k++) s += Math.sin(two * f * k * t + 0.02 * Math.sin(two * 5 * t)) / k ** 1.6;
    return vol * a * s;
  };
let seed = 1;
const noise = () => {
  seed = (seed * 16807) % 2147483647;
  return seed / 1073741824 - 1;
};
/** a whoosh that changes from `from` to `to`, where 0 is dull and 1 is bright */
export const air = (at: number, len: number, from: number, to: number, vol = 0.25): Voice => {
  let low = 0;
  return (x) => {
    const t = x - at;
    if (t < 0 || t > len) return 0;
    const q = t / len,
      k = 0.02 + 0.5 * (from + (to - from) * q) ** 2;
    low += k * (noise() - low);
    return vol * Math.sin(Math.PI * q) * low * 2.2;
  };
};
/** the thud of something soft and heavy */
export const thud =
  (at: number, vol = 0.8): Voice =>
  (x) => {
    const t = x - at;
    return vol * env(t, 0.3, 0.002) * Math.sin(two * (55 * t + 9 * (1 - Math.exp(-22 * t))));
  };
/** several notes, `step` seconds apart */
export const run = (voice: typeof bell, notes: string, at: number, step: number, len = 0.6, vol = 0.4) =>
  notes.split(' ').map((n, i) => voice(n, at + i * step, len, vol));
/** `n` coins that ring within `span` seconds */
export const ring = (n: number, span: number) =>
  Array.from({ length: n }, (_, i) =>
    bell(['E6', 'G6', 'B6', 'D7', 'A6'][(i * 3) % 5] ?? 'E6', (i / n) * span, 0.35, 0.26),
  );

/** returns a 16 bit mono WAV, normalised so that all sounds are equally loud */
export const wav = ([seconds, parts]: [number, Voice[]]) => {
  seed = 1;
  const n = Math.round(seconds * rate),
    x = new Float64Array(n);
  let top = 0;
  for (let i = 0; i < n; i++) {
    const t = i / rate;
    let v = 0;
    for (const p of parts) v += p(t);
    v *= Math.min(1, (seconds - t) / 0.03);
    x[i] = v;
    top = Math.max(top, Math.abs(v));
  }
  const b = Buffer.alloc(44 + n * 2);
  b.write('RIFF');
  b.writeUInt32LE(36 + n * 2, 4);
  b.write('WAVEfmt ', 8);
  b.writeUInt32LE(16, 16);
  b.writeUInt16LE(1, 20);
  b.writeUInt16LE(1, 22);
  b.writeUInt32LE(rate, 24);
  b.writeUInt32LE(rate * 2, 28);
  b.writeUInt16LE(2, 32);
  b.writeUInt16LE(16, 34);
  b.write('data', 36);
  b.writeUInt32LE(n * 2, 40);
  for (let i = 0; i < n; i++)
    b.writeInt16LE(Math.round((Math.tanh(((x[i] ?? 0) / top) * 1.1) / Math.tanh(1.1)) * 26000), 44 + i * 2);
  return b;
};
