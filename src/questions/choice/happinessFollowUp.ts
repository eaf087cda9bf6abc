import { readConfig, saveConfig } from '#/app/models/config';
import { mondayOf } from '#/shared/time';

const happinessFollowUp = '-MHtfX1qpP3ZCD7jCdzW';

/** Returns the follow-up to ask. The one about happiness is asked once a week at most, from Monday to Sunday. */
export function oncePerWeek(followUp: string | undefined, today: string): string | undefined {
  if (followUp !== happinessFollowUp) return followUp;
  const last = readConfig('happinessFollowUp')?.valuestring;
  if (last && mondayOf(last) === mondayOf(today)) return undefined;
  saveConfig('happinessFollowUp', { valuestring: today });
  return followUp;
}
