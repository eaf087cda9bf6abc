import { analytics as settings } from '#/app/settings';
import { deviceKeys } from './keys';

type Parameters = Record<string, string | number | undefined>;

let user: string | undefined;
let device: Promise<string> | undefined;

/** A number that tells this device from others and says nothing about it. */
async function deviceNumber(): Promise<string> {
  const known = await deviceKeys.read('analytics_device');
  if (known) return known;
  const fresh = `${Math.floor(Math.random() * 2 ** 31)}.${Math.floor(Date.now() / 1000)}`;
  await deviceKeys.save('analytics_device', fresh);
  return fresh;
}

async function send(name: string, params: Parameters): Promise<void> {
  device ??= deviceNumber();
  const body = JSON.stringify({ client_id: await device, user_id: user, events: [{ name, params }] });
  await fetch(settings.url, { method: 'POST', body });
}

/** Counting is an extra: where it fails, nothing else may. */
const log = (name: string, params: Parameters): void => {
  if (settings.url) send(name, params).catch(() => undefined);
};

/** Which screens are seen and what is used there. Nothing leaves the device unless a service is configured. */
export const analytics = {
  setUser(email: string | undefined): void {
    user = email;
  },
  screen: (screen_name: string, screen_class: string): void => log('screen_view', { screen_name, screen_class }),
  event: log,
};
