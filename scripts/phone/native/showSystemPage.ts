import { setTimeout as wait } from 'node:timers/promises';
import { FRAME_MS } from '../app/context';
import type { Native } from './Native';

/** Simulates a visit to a system page, such as a picker. On Android the app goes to the background for that time. */
export async function showSystemPage({ device, tell }: Native): Promise<void> {
  if (device.platform === 'ios') return;
  for (const app_state of ['background', 'active']) {
    tell('appStateDidChange', { app_state });
    await wait(FRAME_MS);
  }
}
