import type { UserRow } from '#/app/models';
import { appVersion } from '#/app/settings';
import { platform } from '#/shared/device/platform';
import { push } from '#/shared/device/push';

/** What the push service may choose this device by. */
export function tagDevice(user: UserRow): void {
  const { company, email, language, team_id, timezone, country, house_id } = user;
  push.tag({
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
}
