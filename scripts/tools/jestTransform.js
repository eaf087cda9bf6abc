// Turns the TypeScript of Node's side into what jest runs. Much quicker to start than the app's Babel;
// it does not lift `jest.mock` above the imports: hand the thing to be replaced over as an argument instead.
const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { transformSync, version } = require('esbuild');

const ownSource = readFileSync(__filename);

module.exports = {
  process: (source, file) => ({
    code: transformSync(source, {
      sourcefile: file,
      loader: file.endsWith('x') ? 'tsx' : 'ts',
      format: 'cjs',
      target: 'node20',
      // Jest knows them as `require` alone.
      supported: { 'dynamic-import': false },
      sourcemap: 'inline',
      tsconfigRaw: { compilerOptions: { jsx: 'react-jsx' } },
    }).code,
  }),
  getCacheKey: (source, file) =>
    createHash('sha1').update(version).update(ownSource).update(file).update('\0').update(source).digest('hex'),
};
