import { isOnline } from '#/shared/device/connection';
import { requestOnce } from '#/shared/records/requestOnce';
import { currentUser } from '#/shared/user';
import { overrideUserFields } from '#/shared/user/userOverrides';

/**
 * Requests another value of a setting, and shows it at once. Does nothing while the device is offline. `field` is where the
 * user's record has it.
 */
export function changeSetting(type: string, value: string | boolean, show: () => void, field = type): void {
  const user = currentUser();
  if (!user || !isOnline()) return;
  // Each tap is a request of its own, so that the last one counts.
  void requestOnce(type, user.email, { value }, String(Date.now()));
  overrideUserFields({ [field]: value });
  show();
}
