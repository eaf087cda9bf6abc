// Installs the packages if they are missing or differ from package-lock.json.
const { spawn } = require('node:child_process');
const { existsSync, readFileSync, statfsSync } = require('node:fs');
const { join } = require('node:path');
const { withLock } = require('./lock.js');

const root = join(__dirname, '..', '..');

const versions = (file) => JSON.parse(readFileSync(join(root, file), 'utf8')).packages;

/** npm writes this file last. Without it, an installation was interrupted. */
const finished = () => existsSync(join(root, 'node_modules/.package-lock.json'));

const complete = () => {
  if (!finished()) return false;
  const installed = versions('node_modules/.package-lock.json');
  return Object.entries(versions('package-lock.json')).every(
    ([path, wanted]) => !path || wanted.optional || installed[path]?.version === wanted.version,
  );
};

const problem = (message) => Object.assign(new Error(message), { name: 'Problem' });

/** On a full disk npm can leave incomplete packages and still report success. */
const needSpace = (gigabytes) => {
  const { bavail, bsize } = statfsSync(root);
  const free = (bavail * bsize) / 1e9;
  if (free >= gigabytes) return;
  throw problem(`The packages need ${gigabytes} GB on this disk, and only ${free.toFixed(1)} GB are free.`);
};

const npm = (args) =>
  new Promise((resolve, reject) => {
    const child = spawn('npm', args, { cwd: root, shell: process.platform === 'win32' });
    let said = '';
    child.stdout.on('data', (text) => (said += text));
    child.stderr.on('data', (text) => (said += text));
    child.on('error', reject);
    child.on('close', (code) =>
      code === 0 ? resolve() : reject(problem(`The packages could not be installed: npm ${args[0]} said\n${said}`)),
    );
  });

const install = async () => {
  if (complete()) return;
  // `npm install` changes only the packages that differ, so a running server keeps the others. `npm ci` deletes all
  // first.
  if (!finished()) needSpace(2);
  const start = Date.now();
  console.log('  Installing packages (about a minute) …');
  await npm([finished() ? 'install' : 'ci', '--no-save', '--ignore-scripts', '--no-audit', '--no-fund']);
  console.log(`✓ Packages installed  ${((Date.now() - start) / 1000).toFixed(1)} s`);
};

exports.installPackages = async () => {
  if (!complete()) await withLock('packages', install);
};
