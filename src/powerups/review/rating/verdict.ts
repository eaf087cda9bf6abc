import type { PictureSource } from '#/shared/common/pictureSource';
import type { Wording } from '#/shared/language';
import { type Rating, UNCHECKED } from '../review';

const BEST = 4;
const PASSES = 3;
/** Verdict on an example that could be more specific. The manager may keep it. */
export const VAGUE = 2;

/** Reads the verdict from 0 to 4 out of the language model's response, or `UNCHECKED` if it has none. */
export function verdictOf(answer: unknown): number {
  const found = Array.isArray(answer)
    ? answer.length > 0
      ? answer[0]?.case
      : 0
    : (answer as { case?: unknown })?.case || 0;
  const verdict = typeof found === 'string' && found.trim() ? Number(found) : found;
  return answer !== false && Number.isInteger(verdict) && verdict >= 0 && verdict <= BEST ? verdict : UNCHECKED;
}

/** Whether the manager has to change or confirm the example. */
export const isWeak = (verdict: number): boolean => verdict !== UNCHECKED && verdict < PASSES;

const warning = require('#/images/power_up_gem/ic_warning_14px.png');
const passed = require('#/images/power_up_gem/ic_check_on_14px.png');

/** Remarks below the example, by verdict. */
export const remarks: Readonly<Record<number, { icon: PictureSource; text: Wording }>> = {
  [UNCHECKED]: {
    icon: require('#/images/power_up_gem/ic_check_off_14px.png'),
    text: ['Please share at least one example', 'กรุณาให้อย่างน้อย 1 ตัวอย่าง'],
  },
  0: { icon: warning, text: ['Example is not relevant or is unclear', 'ตัวอย่างไม่สัมพันธ์กันหรือไม่ชัดเจน'] },
  1: { icon: warning, text: ['Example doesn’t support rating given', 'ตัวอย่างไม่สนับสนุนเรตติ้งที่ให้'] },
  2: { icon: warning, text: ['Please be more specific', 'รบกวนช่วยระบุให้เจาะจงกว่านี้'] },
  3: { icon: passed, text: ['Great example, well done!', 'ยกตัวอย่างได้ดี เยี่ยม!'] },
  4: { icon: passed, text: ['Great detail and clarity, excellent work!', 'รายละเอียดดีและชัดเจน แจ่มว้าว!'] },
};

const MIN_LETTERS = 20;

interface NextAction {
  /** The last verdict was weak, so the next check is a second attempt. */
  again: boolean;
  /** What the button does. Undefined while it is disabled. */
  act?: 'check' | 'go';
}

/** Returns what the button below a rating does. */
export function nextAction({ level, example, verdict, checked, insists }: Rating, checks: boolean): NextAction {
  if (!checks) return { again: false, act: level > 0 && example.trim() ? 'go' : undefined };
  const again = isWeak(verdict);
  if (level === 0 || example.length < MIN_LETTERS) return { again };
  const isChecked = checked?.level === level && checked.example === example;
  if (!again || !isChecked) return { again, act: 'check' };
  return insists ? { again: false, act: 'go' } : { again };
}
