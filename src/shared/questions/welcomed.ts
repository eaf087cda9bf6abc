import { deviceKeys } from '#/shared/device/keys';
import { inBackground } from '#/shared/inBackground';

const KEY = 'first_days';

/** Whether this phone has welcomed the user: whoever joined long ago gets no thanks for the first days. */
export const readWelcomed = async (): Promise<boolean> => (await deviceKeys.read(KEY).catch(() => null)) !== null;

export const markWelcomed = (): void => inBackground(deviceKeys.save(KEY, '1'), 'The first days were not noted');
