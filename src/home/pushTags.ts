import { Platform } from 'react-native';
import type { UserRow } from '#/app/models';
import { push } from '#/shared/device/push';

const APP_VERSION = '2.8.4';

/** What the push service may choose this device by. */
export function tagDevice(user: UserRow): void {
  const { company, email, language, team_id, timezone, country, house_id } = user;
  push.tag({
    company,
    email,
    language,
    team: team_id ?? '',
    platform: Platform.OS,
    version: APP_VERSION,
    timezone: String(timezone),
    country: country ?? '',
    ...(house_id && { house: house_id }),
  });
}
