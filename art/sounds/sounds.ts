/** Every sound of the app, written as a few notes. */
export const rate = 44100;
type Voice = (t: number) => number;
const two = Math.PI * 2;
const hz = (n: string) => {
  const [, a, s, o] = n.match(/([A-G])(#?)(\d)/)!;
  return 440 * 2 ** (({ C: -9, D: -7, E: -5, F: -4, G: -2, A: 0, B: 2 }[a]! + (s ? 1 : 0)) / 12 + +o - 4);
};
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
/** moving air: `from` to `to` tells dark (0) or bright (1) */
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
/** something soft and heavy lands */
export const thud =
  (at: number, vol = 0.8): Voice =>
  (x) => {
    const t = x - at;
    return vol * env(t, 0.3, 0.002) * Math.sin(two * (55 * t + 9 * (1 - Math.exp(-22 * t))));
  };
const run = (voice: typeof bell, notes: string, at: number, step: number, len = 0.6, vol = 0.4) =>
  notes.split(' ').map((n, i) => voice(n, at + i * step, len, vol));
const ring = (n: number, span: number) =>
  Array.from({ length: n }, (_, i) => bell(['E6', 'G6', 'B6', 'D7', 'A6'][(i * 3) % 5], (i / n) * span, 0.35, 0.26));

export const sounds: Record<string, [seconds: number, parts: Voice[]]> = {
  'magic_coins_01.mp3': [2.5, [...run(bell, 'B5 E6', 0, 0.08, 0.7, 0.5), ...ring(7, 0.7), bell('E7', 0.5, 1.6, 0.16)]],
  'open_gems_box.wav': [
    4,
    [
      air(0, 0.7, 0.1, 0.8, 0.4),
      ...run(bell, 'E5 G#5 B5 E6 G#6 B6 E7', 0.35, 0.09, 1.8, 0.26),
      horn('E4', 0.5, 2.6, 0.1),
      horn('B4', 0.5, 2.6, 0.1),
    ],
  ],
  'open_coins_box.wav': [
    4,
    [air(0, 0.6, 0.1, 0.7, 0.4), ...run(bell, 'C5 E5 G5 C6 E6', 0.3, 0.09, 1.6, 0.3), ...ring(9, 1.5)],
  ],
  'collect_1gem.wav': [1, run(bell, 'G#6 E7', 0, 0.09, 0.85, 0.45)],
  'collect_2gem.wav': [1, run(bell, 'G#6 E7 G#6 B7', 0, 0.1, 0.65, 0.4)],
  'fallling_box.wav': [
    1,
    [air(0, 0.5, 0.7, 0.1, 0.35), thud(0.46), thud(0.7, 0.35), ...run(wood, 'C4 G4', 0.48, 0.06, 0.3, 0.2)],
  ],
  'score_short1300.mp3': [1.3, run(wood, 'C5 D5 E5 G5 A5 C6', 0, 0.17, 0.4, 0.4)],
  'score_medium1800.mp3': [1.8, run(wood, 'C5 D5 E5 G5 A5 C6 D6 E6', 0, 0.18, 0.45, 0.4)],
  'score_long2500.mp3': [2.5, run(wood, 'C5 D5 E5 G5 A5 C6 D6 E6 G6 A6 C7', 0, 0.18, 0.55, 0.38)],
  'fx_row.m4a': [0.5, [air(0, 0.25, 0.3, 0.9, 0.2), wood('E5', 0.12, 0.35, 0.4)]],
  'fx_row_final.m4a': [0.9, [air(0, 0.25, 0.3, 0.9, 0.2), ...run(wood, 'E5 G5 C6', 0.12, 0.08, 0.6, 0.36)]],
  'power_up_gem.wav': [1, [air(0, 0.8, 0.1, 1, 0.25), ...run(bell, 'E5 B5 E6 G#6', 0.05, 0.1, 0.6, 0.32)]],
  'power_up_coin.wav': [1, [air(0, 0.8, 0.1, 0.9, 0.25), ...run(bell, 'C5 G5 C6 E6', 0.05, 0.1, 0.6, 0.32)]],
  'spend_coins.wav': [3, [...ring(10, 1.1), ...run(wood, 'G5 E5 C5', 0.9, 0.14, 0.8, 0.35)]],
  'spend_gem.wav': [1, run(bell, 'B6 G#6 E6', 0, 0.1, 0.7, 0.36)],
  'power_up_send_3coins.wav': [
    2.5,
    [...run(bell, 'C6 E6 G6', 0.1, 0.16, 0.6, 0.36), air(0.6, 1, 0.1, 1, 0.4), bell('C7', 1.4, 1, 0.35)],
  ],
  'power_up_send_5coins.wav': [
    2.5,
    [
      ...run(bell, 'C6 D6 E6 G6 A6', 0.1, 0.11, 0.6, 0.34),
      air(0.6, 1, 0.1, 1, 0.4),
      ...run(bell, 'C7 E7', 1.4, 0.08, 1, 0.3),
    ],
  ],
  'power_up_send_gem1.wav': [3, [air(0.2, 1.3, 0.1, 1, 0.35), ...run(bell, 'E6 G#6 B6 E7', 1.2, 0.1, 1.5, 0.32)]],
  'power_up_send_gem2.wav': [
    3,
    [air(0.2, 1.3, 0.1, 1, 0.35), ...run(bell, 'E6 G#6 B6 E7 G#6 B6 E7 G#7', 1.1, 0.09, 1.3, 0.28)],
  ],
  'power_up_boost.wav': [
    4,
    [
      air(0, 2.2, 0, 1, 0.45),
      ...run(wood, 'C4 G4 C5 E5 G5 C6', 0.2, 0.22, 0.9, 0.32),
      horn('C5', 1.7, 1.9, 0.14),
      horn('G5', 1.7, 1.9, 0.12),
    ],
  ],
  'enter_gift_shop.m4a': [2, run(bell, 'E6 C6 G5 C6', 0, 0.2, 1, 0.36)],
  'sending_gift.m4a': [
    3,
    [
      ...run(wood, 'G5 A5 B5 D6', 0, 0.12, 0.5, 0.35),
      air(0.4, 1.2, 0.1, 1, 0.3),
      ...run(bell, 'G6 D7', 1.5, 0.12, 1.3, 0.32),
    ],
  ],
  'sound_gem_redeem.mp3': [
    3,
    [...run(bell, 'B6 G#6 E6 B5', 0, 0.12, 0.9, 0.32), ...run(bell, 'E6 B6 E7', 0.9, 0.14, 1.8, 0.3)],
  ],
  'get_selected_into_house.m4a': [
    4,
    [
      ...['C4', 'E4', 'G4'].map((n) => horn(n, 0, 0.5, 0.16)),
      ...['F4', 'A4', 'C5'].map((n) => horn(n, 0.55, 0.5, 0.16)),
      ...['G4', 'B4', 'D5'].map((n) => horn(n, 1.1, 0.5, 0.16)),
      ...['C5', 'E5', 'G5', 'C6'].map((n) => horn(n, 1.65, 2, 0.15)),
      ...run(bell, 'C6 E6 G6 C7', 1.7, 0.12, 1.8, 0.2),
    ],
  ],
  'entrance_to_leonos.m4a': [
    3,
    [
      ...['C4', 'G4'].map((n) => horn(n, 0, 0.4, 0.2)),
      ...['E4', 'C5'].map((n) => horn(n, 0.4, 0.4, 0.2)),
      ...['C4', 'G4', 'C5', 'E5'].map((n) => horn(n, 0.85, 1.9, 0.17)),
      thud(0, 0.5),
      thud(0.85, 0.6),
    ],
  ],
  'entrance_to_delphinus.m4a': [
    3,
    [air(0, 2.8, 0.2, 0.35, 0.3), ...run(bell, 'D5 A5 D6 F#6 A6 F#6', 0.1, 0.2, 1.5, 0.28)],
  ],
  'entrance_to_corvus.m4a': [
    3,
    [
      ...run(wood, 'A3 E4 A4 C5', 0, 0.22, 1.2, 0.34),
      ...['A3', 'E4', 'C5'].map((n) => horn(n, 0.9, 1.9, 0.15)),
      bell('E6', 1, 1.8, 0.16),
    ],
  ],
  'enter_house_quiz.m4a': [
    7,
    [
      air(0, 6.5, 0.1, 0.3, 0.15),
      ...run(bell, 'E5 B5 G5 F#5 E5 B5 D6 C6 B5 G5 F#5 G5 E5', 0.2, 0.42, 1.4, 0.26),
      ...['E3', 'B3'].map((n) => horn(n, 0.2, 6, 0.08)),
    ],
  ],
  'enter_university.m4a': [2, run(wood, 'G4 C5 E5 G5', 0, 0.16, 1, 0.4)],
  'enter_running_track.m4a': [
    2,
    [...run(wood, 'C5 C5 C5', 0, 0.3, 0.25, 0.4), horn('C6', 0.9, 0.8, 0.2), air(0.9, 0.9, 0.2, 0.9, 0.3)],
  ],
  'signing_up_for_class.m4a': [2, run(bell, 'C6 E6 G6', 0, 0.1, 1.2, 0.36)],
};

/** 16 bit mono WAV, evened out so that every sound is equally loud */
export const wav = ([seconds, parts]: [number, Voice[]]) => {
  seed = 1;
  const n = Math.round(seconds * rate),
    x = new Float64Array(n);
  let top = 0;
  for (let i = 0; i < n; i++) {
    const t = i / rate;
    let v = 0;
    for (const p of parts) v += p(t);
    x[i] = v * Math.min(1, (seconds - t) / 0.03);
    top = Math.max(top, Math.abs(x[i]));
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
    b.writeInt16LE(Math.round((Math.tanh((x[i] / top) * 1.1) / Math.tanh(1.1)) * 26000), 44 + i * 2);
  return b;
};
