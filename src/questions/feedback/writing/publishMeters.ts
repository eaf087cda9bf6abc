import { setEffort, setPowerSkill, setPowerSkillLoading, setToneAnalyse } from '#/app/actions';
import { store } from '#/app/store';
import type { Meters } from './Writing';

const nothing: Meters = { effort: 0, toneAnalyse: [], powerSkill: [], powerSkillLoading: false };

/** Hands the scores of the text being written to the coach, who explains them. */
export function publishMeters(meters: Meters = nothing): void {
  const known = store.getState().scanQrcode;
  if (known.effort !== meters.effort) store.dispatch(setEffort(meters.effort));
  if (known.toneAnalyse !== meters.toneAnalyse) store.dispatch(setToneAnalyse(meters.toneAnalyse));
  if (known.powerSkill !== meters.powerSkill) store.dispatch(setPowerSkill(meters.powerSkill));
  if (known.powerSkillLoading !== meters.powerSkillLoading) {
    store.dispatch(setPowerSkillLoading(meters.powerSkillLoading));
  }
}
