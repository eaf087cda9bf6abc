import { setEffort, setPowerSkill, setPowerSkillLoading, setToneAnalyse } from '#/shared/actions';
import { store } from '#/app/store';
import type { Meters } from './Writing';

const nothing: Meters = { effort: 0, toneAnalyse: [], powerSkill: [], powerSkillLoading: false };

const same = (a: readonly unknown[], b: readonly unknown[]) => JSON.stringify(a) === JSON.stringify(b);

/** Hands the scores of the text being written to the coach, who explains them. Most keys change only the effort. */
export function publishMeters(meters: Meters = nothing): void {
  const known = store.getState().scanQrcode;
  if (known.effort !== meters.effort) store.dispatch(setEffort(meters.effort));
  if (!same(known.toneAnalyse, meters.toneAnalyse)) store.dispatch(setToneAnalyse(meters.toneAnalyse));
  if (!same(known.powerSkill, meters.powerSkill)) store.dispatch(setPowerSkill(meters.powerSkill));
  if (known.powerSkillLoading !== meters.powerSkillLoading) {
    store.dispatch(setPowerSkillLoading(meters.powerSkillLoading));
  }
}
