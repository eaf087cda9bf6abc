import { readConfig, saveConfig } from '#/app/models/config';
import { deviceTime } from '#/shared/time';

/** Stores 1 once the hint was shown, 0 if it is due when the votes are opened next. */
const note = (value: 0 | 1) => saveConfig('megaVoteGuide', { value, valuestring: deviceTime() });

/** Whether the hint is due now. Stores that it was shown. */
export function takeDueHint(): boolean {
  const isDue = readConfig('megaVoteGuide')?.value === 0;
  if (isDue) note(1);
  return isDue;
}

/**
 * Called when the user's mega votes are used up. Returns whether to show the hint now, which needs another entry;
 * otherwise it is due when the votes are opened next. Only the first call counts.
 */
export function offerHint(followed: boolean): boolean {
  if (readConfig('megaVoteGuide')) return false;
  note(followed ? 1 : 0);
  return followed;
}
