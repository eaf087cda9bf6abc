const { mkdirSync, readFileSync, rmSync, statSync, utimes, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { setTimeout: sleep } = require('node:timers/promises');

const folder = join(__dirname, '..', '..', '.cache');

/**
 * Milliseconds after which an untouched lock file is stale. Its owner touches it ten times as often. The pid alone
 * proves nothing: the system reuses pids.
 */
const STALE_MS = 30_000;

const isAlive = (pid) => {
  try {
    return process.kill(pid, 0);
  } catch {
    return false;
  }
};

const acquire = (file) => {
  try {
    writeFileSync(file, String(process.pid), { flag: 'wx' });
    return true;
  } catch (error) {
    if (error.code !== 'EEXIST') throw error;
    return false;
  }
};

const isStale = (file) => {
  try {
    const owner = readFileSync(file, 'utf8');
    const untouched = Date.now() - statSync(file).mtimeMs;
    return owner !== '' && (untouched > STALE_MS || !isAlive(Number(owner)));
  } catch {
    return false;
  }
};

exports.withLock = async (name, work) => {
  const file = join(folder, `${name}.lock`);
  mkdirSync(folder, { recursive: true });
  while (!acquire(file)) {
    if (isStale(file)) rmSync(file, { force: true });
    else await sleep(100);
  }
  const heartbeat = setInterval(() => utimes(file, new Date(), new Date(), () => {}), STALE_MS / 10);
  try {
    return await work();
  } finally {
    clearInterval(heartbeat);
    rmSync(file, { force: true });
  }
};
