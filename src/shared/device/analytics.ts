import { analytics as settings } from '#/app/settings';
import { deviceKeys } from './keys';

type Parameters = Record<string, string | number | undefined>;

let user: string | undefined;
let device: Promise<string> | undefined;

/** Returns a random id for this device. */
async function getDeviceId(): Promise<string> {
  const known = await deviceKeys.read('analytics_device');
  if (known) return known;
  const created = `${Math.floor(Math.random() * 2 ** 31)}.${Math.floor(Date.now() / 1000)}`;
  await deviceKeys.save('analytics_device', created);
  return created;
}

async function send(name: string, params: Parameters): Promise<void> {
  device ??= getDeviceId();
  const body = JSON.stringify({ client_id: await device, user_id: user, events: [{ name, params }] });
  await fetch(settings.url, { method: 'POST', body });
}

/** Failed requests are ignored. */
const log = (name: string, params: Parameters): void => {
  if (settings.url) send(name, params).catch(() => undefined);
};

/** Records which screens and features are used. Sends nothing unless a service is configured. */
export const analytics = {
  setUser(email: string | undefined): void {
    user = email;
  },
  screen: (screen_name: string, screen_class: string): void => log('screen_view', { screen_name, screen_class }),
  event: log,
};
