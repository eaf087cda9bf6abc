import { type ConfigName, readConfig } from '#/app/models/config';
import { momentOf } from '#/shared/time';
import { currentUser } from '#/shared/user';

/** A moment as the phone keeps it of what was seen: such texts sort as the moments follow each other. */
export const timestampOf = (moment: number): string => new Date(moment).toISOString();

/** Until when the user has seen something. Earlier versions of the app kept the time on a clock instead. */
export function readLastSeen(name: ConfigName): string | undefined {
  const mark = readConfig(name)?.valuestring;
  return mark && !mark.endsWith('Z')
    ? timestampOf(momentOf(mark, currentUser()?.timezone).getTime())
    : mark || undefined;
}
