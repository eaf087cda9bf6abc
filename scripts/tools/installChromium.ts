import { existsSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { browserFlags, findChromium } from './chromium';
import { lastLines, run, tool } from './programs';
import { Problem, step } from './steps';

const isRoot = process.getuid?.() === 0;

/** Gets a browser the way this machine allows: from Debian as root, else the test library's own download. */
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

/** Opens a browser, which a fresh machine gets first. */
export const openBrowser = async () => {
  await installChromium();
  return chromium.launch({ executablePath: findChromium(), args: browserFlags });
};
