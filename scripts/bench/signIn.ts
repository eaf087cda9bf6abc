import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { createServer } from '../../backend/server';
import { expoEnvironment, plainEnvironment } from '../tools/build';
import { lastLines, root, run, tool } from '../tools/programs';
import { Problem } from '../tools/steps';
import { type Bench, type Measure, median } from './measure';
import { timeToScene } from './opening';

const ROUNDS = 5;
/** The sign-in may take so many times as long as one text. */
const MOST_TIMES = 2.7;

/** Serves a screen with one text on it. */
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

const newVisit = async ({ browser }: Bench, address: string, scene: string, line?: 'phone') => {
  const context = await browser.newContext();
  const time = await timeToScene(context, address, scene, line);
  await context.close();
  return time;
};

/** The first thing anybody sees, against what nobody could make quicker. */
export const signIn: Measure = async (bench) => {
  const empty = await serveEmptyApp();
  const times: { signIn: number; empty: number; phone: number }[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    times.push({
      empty: await newVisit(bench, empty.address, 'empty'),
      signIn: await newVisit(bench, bench.server, 'login'),
      phone: await newVisit(bench, bench.server, 'login', 'phone'),
    });
  }
  await empty.close();
  const emptyTime = median(times.map(({ empty }) => empty));
  return [
    { what: 'One text on an empty screen', value: emptyTime, unit: 'ms' },
    {
      what: 'Sign-in is visible',
      value: median(times.map(({ signIn }) => signIn)),
      unit: 'ms',
      limit: MOST_TIMES * emptyTime,
    },
    { what: 'Sign-in on a phone’s line', value: median(times.map(({ phone }) => phone)), unit: 'ms', limit: 2500 },
  ];
};
