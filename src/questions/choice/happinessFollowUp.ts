import { readConfig, saveConfig } from '#/app/models/config';
import { mondayOf } from '#/shared/time';

const happinessFollowUp = '-MHtfX1qpP3ZCD7jCdzW';

/** The follow-up about happiness comes once a week, from Monday to Sunday. Others come whenever they are due. */
export function oncePerWeek(followUp: string | undefined, today: string): string | undefined {
  if (followUp !== happinessFollowUp) return followUp;
  const last = readConfig('happinessFollowUp')?.valuestring;
  if (last && mondayOf(last) === mondayOf(today)) return undefined;
  saveConfig('happinessFollowUp', { valuestring: today });
  return followUp;
}
