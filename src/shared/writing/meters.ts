import { store } from '#/app/store';
import { setEffort, setPowerSkill, setPowerSkillLoading, setToneAnalyse } from '#/shared/actions';

export interface SkillRating {
  name: string;
  /** Stars, 0 to 5. */
  score: number;
}

/** How a text scores, as the coach explains it. */
export interface Meters {
  effort: number;
  toneAnalyse: { emojiTone: string; messageTone: string; explanation?: string }[];
  powerSkill: SkillRating[];
  powerSkillLoading: boolean;
}

export const unscored: Meters = { effort: 0, toneAnalyse: [], powerSkill: [], powerSkillLoading: false };

const same = (a: readonly unknown[], b: readonly unknown[]) => JSON.stringify(a) === JSON.stringify(b);

/**
 * Writes the scores of the edited text to the store. Most key presses change only the effort, so unchanged values are
 * left out.
 */
export function publishMeters(meters: Meters = unscored): void {
  const known = store.getState().scanQrcode;
  if (known.effort !== meters.effort) store.dispatch(setEffort(meters.effort));
  if (!same(known.toneAnalyse, meters.toneAnalyse)) store.dispatch(setToneAnalyse(meters.toneAnalyse));
  if (!same(known.powerSkill, meters.powerSkill)) store.dispatch(setPowerSkill(meters.powerSkill));
  if (known.powerSkillLoading !== meters.powerSkillLoading) {
    store.dispatch(setPowerSkillLoading(meters.powerSkillLoading));
  }
}
