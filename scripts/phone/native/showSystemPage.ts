import { setTimeout as wait } from 'node:timers/promises';
import { FRAME_MS } from '../app/context';
import type { Native } from './Native';

/** The user looks at a page of the phone's own, for which an app leaves the front of an Android, and comes back. */
export async function showSystemPage({ device, tell }: Native): Promise<void> {
  if (device.platform === 'ios') return;
  for (const app_state of ['background', 'active']) {
    tell('appStateDidChange', { app_state });
    await wait(FRAME_MS);
  }
}
