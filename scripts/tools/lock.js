const { mkdirSync, readFileSync, rmSync, statSync, utimes, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { setTimeout: sleep } = require('node:timers/promises');

const folder = join(__dirname, '..', '..', '.cache');

/** Owners tell more often that they are at work. A process number alone may belong to another by now. */
const SILENCE = 30_000;

const alive = (pid) => {
  try {
    return process.kill(pid, 0);
  } catch {
    return false;
  }
};

const take = (file) => {
  try {
    writeFileSync(file, String(process.pid), { flag: 'wx' });
    return true;
  } catch (error) {
    if (error.code !== 'EEXIST') throw error;
    return false;
  }
};

const leftBehind = (file) => {
  try {
    const owner = readFileSync(file, 'utf8');
    const silence = Date.now() - statSync(file).mtimeMs;
    return owner !== '' && (silence > SILENCE || !alive(Number(owner)));
  } catch {
    return false;
  }
};

exports.alone = async (name, work) => {
  const file = join(folder, `${name}.lock`);
  mkdirSync(folder, { recursive: true });
  while (!take(file)) {
    if (leftBehind(file)) rmSync(file, { force: true });
    else await sleep(100);
  }
  const sign = setInterval(() => utimes(file, new Date(), new Date(), () => {}), SILENCE / 10);
  try {
    return await work();
  } finally {
    clearInterval(sign);
    rmSync(file, { force: true });
  }
};
