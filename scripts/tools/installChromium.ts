import { existsSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { browserFlags, findChromium } from './chromium';
import { lastLines, run, tool } from './programs';
import { Problem, step } from './steps';

const isRoot = process.getuid?.() === 0;

/** Installs Chromium unless there is one: as root from Debian's packages, else with Playwright. */
export const installChromium = async () => {
  if (findChromium()) return;
  await step('Installing Chromium', async () => {
    const said = [];
    if (isRoot && existsSync('/usr/bin/apt-get')) {
      const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
      said.push(await run('apt-get', ['update'], env));
      const packages = ['chromium', 'fonts-noto-color-emoji'];
      said.push(await run('apt-get', ['install', '--yes', '--no-install-recommends', ...packages], env));
    }
    if (!findChromium()) said.push(await run(tool('playwright'), ['install', 'chromium']));
    if (!findChromium()) {
      const output = said.map(({ output }) => lastLines(output, 5)).join('\n');
      throw new Problem(`No Chromium could be installed. Install one, or name it in CHROMIUM.\n${output}`);
    }
  });
};

/** Launches Chromium, and installs it first if necessary. */
export const openBrowser = async () => {
  await installChromium();
  return chromium.launch({ executablePath: findChromium(), args: browserFlags });
};
