import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { createServer } from '../../backend/server';
import { expoEnvironment, plainEnvironment } from '../tools/build';
import { lastLines, root, run, tool } from '../tools/programs';
import { Problem } from '../tools/steps';
import { type Bench, type Measure, median } from './measure';
import { timeToScene } from './opening';

const ROUNDS = 7;

/** Serves a screen with nothing on it, made of the same libraries. */
const serveEmptyApp = async () => {
  const folder = join(root, '.cache', 'empty');
  mkdirSync(folder, { recursive: true });
  const bundle = ['--entry-file', 'scripts/bench/emptyApp.tsx', '--bundle-output', join(folder, 'app.js')];
  const args = ['export:embed', '--platform', 'web', '--dev', 'false', ...bundle];
  const { code, output } = await run(tool('expo'), args, expoEnvironment(plainEnvironment()));
  if (code !== 0) throw new Problem(`The empty screen does not build:\n${lastLines(output)}`);
  writeFileSync(join(folder, 'index.html'), '<!doctype html><div id="root"></div><script src="/app.js"></script>');
  return createServer({ features: [], app: folder });
};

const newVisit = async ({ browser }: Bench, address: string, scene: string) => {
  const context = await browser.newContext();
  const time = await timeToScene(context, address, scene);
  await context.close();
  return time;
};

/** The first thing anybody sees, against what nobody could make quicker. */
export const signIn: Measure = async (bench) => {
  const empty = await serveEmptyApp();
  const times: { signIn: number; empty: number }[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    times.push({
      empty: await newVisit(bench, empty.address, 'empty'),
      signIn: await newVisit(bench, bench.server, 'login'),
    });
  }
  await empty.close();
  const emptyTime = median(times.map(({ empty }) => empty));
  return [
    { what: 'An empty screen of the same libraries', value: emptyTime, unit: 'ms' },
    { what: 'Sign-in is visible', value: median(times.map(({ signIn }) => signIn)), unit: 'ms', limit: 2 * emptyTime },
  ];
};
