/** Every sound of the app, written as a few notes. */
import { air, bell, horn, ring, run, thud, type Voice, wood } from './voices';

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
