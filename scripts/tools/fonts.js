// JavaScript, because app.config.js loads it.
const { readFileSync } = require('node:fs');
const { join } = require('node:path');

/** Returns the fonts in `src/shell/fontFiles.ts`: the name that texts use, and the file. */
exports.fontsOf = (root) => {
  const list = readFileSync(join(root, 'src/shell/fontFiles.ts'), 'utf8');
  return [...list.matchAll(/'(.+)': require\('(.+)'\)/g)].map(([, name, file]) => ({
    name,
    path: file.startsWith('#/') ? file.replace('#', './src') : `./node_modules/${file}`,
  }));
};
