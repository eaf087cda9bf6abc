import { type ConfigName, readConfig } from '#/app/models/config';
import { momentOf } from '#/shared/time';
import { currentUser } from '#/shared/user';

/** Converts a time to the ISO text in which the device stores what the user has seen. Such texts sort by time. */
export const timestampOf = (moment: number): string => new Date(moment).toISOString();

/** Returns when the user last saw something. Earlier versions of the app stored a local time, which is converted. */
export function readLastSeen(name: ConfigName): string | undefined {
  const mark = readConfig(name)?.valuestring;
  return mark && !mark.endsWith('Z')
    ? timestampOf(momentOf(mark, currentUser()?.timezone).getTime())
    : mark || undefined;
}
