import type { UserRow } from '#/app/models';
import { reports } from '#/app/reports';
import { appVersion } from '#/app/settings';
import { platform } from '#/shared/device/platform';
import { push } from '#/shared/device/push';

const tagsOf = ({ company, email, language, team_id, timezone, country, house_id }: UserRow) => ({
  company,
  email,
  language,
  team: team_id ?? '',
  platform,
  version: appVersion,
  timezone: String(timezone),
  country: country ?? '',
  ...(house_id && { house: house_id }),
});

/** Sets the tags by which the push service selects devices. */
export function tagDevice(user: UserRow): void {
  try {
    push.tag(tagsOf(user));
  } catch (error) {
    console.warn('Error in onIds:', error);
    reports.error(error);
  }
}
