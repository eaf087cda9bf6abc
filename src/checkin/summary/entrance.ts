import type { SoundName } from '#/shared/device/sounds';

/** The parts of the summary that appear once its data has loaded. */
export type Row = 'areas' | 'coins' | 'skill' | 'feedback';

interface Step {
  /** Milliseconds after the data has loaded. */
  at: number;
  row?: Row;
  sound?: SoundName;
}

const first: Step[] = [
  { at: 400, row: 'areas' },
  { at: 1100, row: 'coins', sound: 'fx_row' },
  // Stays empty if no skill was trained, or until its data has loaded.
  { at: 2000, row: 'skill', sound: 'fx_row' },
];

/** Returns when each part appears, and its sound. */
export const entrance = (withSkill: boolean): readonly Step[] =>
  withSkill
    ? [...first, { at: 2800, sound: 'fx_row' }, { at: 3600, row: 'feedback', sound: 'fx_row_final' }]
    : [...first, { at: 2500, row: 'feedback', sound: 'fx_row_final' }];
