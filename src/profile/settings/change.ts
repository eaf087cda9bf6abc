import { isOnline } from '#/shared/device/connection';
import { inBackground } from '#/shared/inBackground';
import { request } from '#/shared/records/user';
import { currentUser } from '#/shared/user';

/**
 * Asks the back end for another setting, and shows it at once. Without a connection nothing happens: what shows is what
 * holds.
 */
export function change(type: string, value: string | boolean, show: () => void): void {
  const user = currentUser();
  if (!user || !isOnline()) return;
  inBackground(request(type, user.email, { value }), 'A setting was not sent');
  show();
}
