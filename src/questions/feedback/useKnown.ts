import { useEffect, useState } from 'react';
import { models } from '#/app/models';
import type { QuestionItem } from '#/app/store';
import { deviceDay, userDay } from '#/shared/time';
import { type ManagerChain, nobody } from './recipients/managerChain';
import {
  type Company,
  inBackground,
  noteRead,
  noteView,
  readCompany,
  readManagerChain,
  readSkill,
  readThresholds,
  type SkillRecord,
} from './records';
import type { Writing } from './writing/Writing';

/** What the page learns from the cloud while it is read and written on. */
export interface Known {
  company?: Company | null;
  chain?: ManagerChain;
  skill?: SkillRecord;
}

export function useKnown({ key, quest_id, power_tag }: QuestionItem, writing: Writing): Known {
  const [known, setKnown] = useState<Known>({});
  useEffect(() => {
    const user = models.user();
    if (!user) return undefined;
    const { email, company, boss, timezone } = user;
    let open = true;
    const learn = <T>(reading: Promise<T>, take: (value: T) => void) =>
      void reading.then((value) => open && take(value)).catch((error: unknown) => console.warn('Not learned', error));
    const keep = (more: Known) => setKnown((before) => ({ ...before, ...more }));

    learn(readCompany(company), (found) => keep({ company: found }));
    learn(readThresholds(), (thresholds) => thresholds && writing.learnThresholds(thresholds));
    if (boss) learn(readManagerChain(boss, userDay(timezone)), (chain) => keep({ chain }));
    else keep({ chain: nobody });
    if (power_tag) learn(readSkill(email, power_tag), (skill) => keep({ skill }));
    inBackground(noteRead(key));
    if (quest_id) inBackground(noteView({ email, company, quest_id, date: deviceDay() }));
    return () => {
      open = false;
    };
  }, [key, quest_id, power_tag, writing]);
  return known;
}
