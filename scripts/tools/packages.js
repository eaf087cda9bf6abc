// Installs the packages when they are missing or when package-lock.json names others.
const { spawn } = require('node:child_process');
const { existsSync, readFileSync } = require('node:fs');
const { join } = require('node:path');
const { alone } = require('./lock.js');

const root = join(__dirname, '..', '..');

const versions = (file) => JSON.parse(readFileSync(join(root, file), 'utf8')).packages;

const complete = () => {
  if (!existsSync(join(root, 'node_modules/.package-lock.json'))) return false;
  const installed = versions('node_modules/.package-lock.json');
  return Object.entries(versions('package-lock.json')).every(
    ([path, wanted]) => !path || wanted.optional || installed[path]?.version === wanted.version,
  );
};

const npm = (args) =>
  new Promise((resolve, reject) => {
    const child = spawn('npm', args, { cwd: root, shell: process.platform === 'win32' });
    let said = '';
    child.stdout.on('data', (text) => (said += text));
    child.stderr.on('data', (text) => (said += text));
    child.on('error', reject);
    child.on('close', (code) => (code === 0 ? resolve() : reject(new Error(`npm ${args.join(' ')}\n${said}`))));
  });

const install = async () => {
  if (complete()) return;
  const start = Date.now();
  console.log('  Installing packages (about a minute) …');
  // With packages in place only the difference is installed, so that a running server keeps its own.
  const fresh = !existsSync(join(root, 'node_modules'));
  await npm([fresh ? 'ci' : 'install', '--no-save', '--ignore-scripts', '--no-audit', '--no-fund']).catch((error) => {
    error.name = 'Problem';
    error.message = `The packages could not be installed. ${error.message}`;
    throw error;
  });
  console.log(`✓ Packages installed  ${((Date.now() - start) / 1000).toFixed(1)} s`);
};

exports.installPackages = async () => {
  if (!complete()) await alone('packages', install);
};
