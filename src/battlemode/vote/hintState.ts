import { readConfig, saveConfig } from '#/app/models/config';
import { deviceTime } from '#/shared/time';

/** 1 once the guide to the refill has shown, 0 while it is due at the next opening of the votes. */
const note = (value: 0 | 1) => saveConfig('megaVoteGuide', { value, valuestring: deviceTime() });

/** Whether the guide has waited for this opening. */
export function takeDueHint(): boolean {
  const isDue = readConfig('megaVoteGuide')?.value === 0;
  if (isDue) note(1);
  return isDue;
}

/** The last mega vote is gone for the first time: whether the guide shows now, while others follow. */
export function offerHint(followed: boolean): boolean {
  if (readConfig('megaVoteGuide')) return false;
  note(followed ? 1 : 0);
  return followed;
}
