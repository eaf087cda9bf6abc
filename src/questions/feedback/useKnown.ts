import { useEffect, useState } from 'react';
import type { QuestionItem } from '#/app/store';
import { deviceDay, userDay } from '#/shared/time';
import { currentUser } from '#/shared/user';
import { type ManagerChain, nobody } from './recipients/managerChain';
import {
  type Company,
  inBackground,
  noteRead,
  noteView,
  readCompany,
  readManagerChain,
  readSkill,
  type SkillRecord,
} from './records';

/** What the page learns from the cloud while it is read and written on. */
export interface Known {
  company?: Company | null;
  chain?: ManagerChain;
  skill?: SkillRecord;
}

export function useKnown({ key, quest_id, power_tag }: QuestionItem): Known {
  const [known, setKnown] = useState<Known>({});
  useEffect(() => {
    const user = currentUser();
    if (!user) return undefined;
    const { email, company, boss, timezone } = user;
    let open = true;
    const learn = <T>(reading: Promise<T>, take: (value: T) => void) =>
      void reading.then((value) => open && take(value)).catch((error: unknown) => console.warn('Not learned', error));
    const keep = (more: Known) => setKnown((before) => ({ ...before, ...more }));

    learn(readCompany(company), (found) => keep({ company: found }));
    if (boss) learn(readManagerChain(boss, userDay(timezone)), (chain) => keep({ chain }));
    else keep({ chain: nobody });
    if (power_tag) learn(readSkill(email, power_tag), (skill) => keep({ skill }));
    inBackground(noteRead(key));
    if (quest_id) inBackground(noteView({ email, company, quest_id, date: deviceDay() }));
    return () => {
      open = false;
    };
  }, [key, quest_id, power_tag]);
  return known;
}
