import type { SoundName } from '#/shared/device/sounds';

/** What comes in once the day's figures are known. */
export type Row = 'areas' | 'coins' | 'skill' | 'feedback';

interface Step {
  /** Milliseconds. */
  at: number;
  row?: Row;
  sound?: SoundName;
}

const first: Step[] = [
  { at: 400, row: 'areas' },
  { at: 1100, row: 'coins', sound: 'fx_row' },
  // Empty where no skill was trained, or until that is known.
  { at: 2000, row: 'skill', sound: 'fx_row' },
];

/** The rows come one by one, each with its sound. */
export const entrance = (withSkill: boolean): readonly Step[] =>
  withSkill
    ? [...first, { at: 2800, sound: 'fx_row' }, { at: 3600, row: 'feedback', sound: 'fx_row_final' }]
    : [...first, { at: 2500, row: 'feedback', sound: 'fx_row_final' }];
