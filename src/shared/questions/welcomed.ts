import { deviceKeys } from '#/shared/device/keys';
import { inBackground } from '#/shared/inBackground';

const KEY = 'first_days';

/**
 * Whether this device has shown the user the first days. Without them, the page that gives thanks for them is not
 * shown.
 */
export const readWelcomed = async (): Promise<boolean> => (await deviceKeys.read(KEY).catch(() => null)) !== null;

export const markWelcomed = (): void => inBackground(deviceKeys.save(KEY, '1'), 'The first days were not stored');
