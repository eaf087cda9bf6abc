import { rmSync } from 'node:fs';
import { join } from 'node:path';
import { findRunning } from './tools/running';
import { dataFolder } from './tools/settings';
import { Problem } from './tools/steps';

const resetRunning = async (cloud: string) => {
  const answer = await fetch(`${cloud}/reset`, { method: 'POST' });
  if (!answer.ok) throw new Problem(`The cloud did not reset the demo: ${await answer.text()}`);
};

/** Puts the demo company back to its first day. */
export default async () => {
  const running = await findRunning();
  if (running) await resetRunning(running.cloud);
  else rmSync(join(dataFolder(), 'demo'), { recursive: true, force: true });
  console.log('The demo is back on its first day.');
};
