import { isOnline } from '#/shared/device/connection';
import { requestOnce } from '#/shared/records/requestOnce';
import { currentUser } from '#/shared/user';
import { overrideUserFields } from '#/shared/user/userOverrides';

/**
 * Requests a new value for a setting, and shows it at once. Does nothing while the device is offline. `field` is the
 * setting's path in the user's record. The user's other devices follow only if `watchUser.ts` lists the field, or the
 * screen reads the live record.
 */
export function changeSetting(type: string, value: string | boolean, show: () => void, field = type): void {
  const user = currentUser();
  if (!user || !isOnline()) return;
  // A unique id for each tap keeps `requestOnce` from merging it with an earlier one.
  void requestOnce(type, user.email, { value }, String(Date.now()));
  overrideUserFields({ [field]: value });
  show();
}
