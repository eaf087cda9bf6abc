// JavaScript, because metro.config.js loads it, also in builds that Xcode or Gradle start.
const { existsSync, readdirSync, readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');

const root = join(__dirname, '..', '..');
const file = join(root, 'src', 'licences.txt');

/** Dependencies that are used to build the app, but are not part of it. */
const tools = new RegExp(
  `^(${[
    '@babel/(?!runtime$).*',
    '@expo/(cli|config.*|fingerprint|image-utils|metro|metro-config|require-utils)',
    '@react-native/(codegen|community-cli-plugin)',
    '@sentry/cli.*',
    'babel-.*',
    'browserslist',
    'expo-(build-properties|modules-autolinking)',
    'glob',
    'metro.*',
    '.*-plugin',
    'yargs',
  ].join('|')})$`,
);

/** Returns where Node finds the package `name` for the one at `from`: in its own folder, or in one above. */
function resolvePackage(packages, from, name) {
  for (let folder = from; ; folder = folder.slice(0, Math.max(0, folder.lastIndexOf('/node_modules/')))) {
    const path = join(folder, 'node_modules', name);
    if (packages[path] || !folder) return path;
  }
}

/** Returns the paths of all packages in the app, including indirect dependencies. */
function shippedPackages(packages) {
  const found = new Set();
  const add = (from) => {
    for (const name of Object.keys(packages[from]?.dependencies ?? {})) {
      const path = resolvePackage(packages, from, name);
      if (tools.test(name) || found.has(path)) continue;
      found.add(path);
      add(path);
    }
  };
  add('');
  return Object.keys(packages).filter((path) => found.has(path));
}

const textsIn = (folder) =>
  (existsSync(folder) ? readdirSync(folder, { withFileTypes: true }) : [])
    .filter((entry) => entry.isFile() && /^(licen[cs]e|copying|notice)/i.test(entry.name))
    .map(({ name }) => readFileSync(join(folder, name), 'utf8').trim())
    .join('\n\n');

/** Matches the terms of a licence, without the copyright notice above them. */
const TERMS = /(Apache License\s+Version 2|Permission (is hereby|to use))[^]*/;

/** Returns each licence text once, below the packages that it applies to. */
function libraryLicences() {
  const { packages } = JSON.parse(readFileSync(join(root, 'package-lock.json'), 'utf8'));
  const all = shippedPackages(packages).map((path) => {
    const { license, version } = packages[path];
    const name = `${path.slice(path.lastIndexOf('node_modules/') + 'node_modules/'.length)} ${version}`;
    return { name, license, text: textsIn(join(root, path)) };
  });
  const byText = new Map();
  for (const { name, license, text } of all) {
    // Some packages contain no licence text: use the terms from another package with the same licence.
    const [terms] = TERMS.exec(all.find((other) => other.license === license && TERMS.test(other.text))?.text) ?? [];
    const own = text || `${license}\n\n${terms ?? ''}`;
    byText.set(own, [...(byText.get(own) ?? []), name]);
  }
  return [...byText].map(([text, names]) => `## ${names.join(', ')}\n\n${text}\n`).join('\n');
}

/** Writes NOTICES.md and the licences of all libraries to src/licences.txt, which is part of every build. */
exports.writeLicences = () => {
  const content = `${readFileSync(join(root, 'NOTICES.md'), 'utf8')}\n# Libraries\n\n${libraryLicences()}`;
  // Metro rebuilds files with a new modification time.
  if (!existsSync(file) || readFileSync(file, 'utf8') !== content) writeFileSync(file, content);
  return file;
};
