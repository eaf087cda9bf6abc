// Compiles the TypeScript of tests that run in Node, much faster than the app's Babel.
// It does not hoist `jest.mock` above the imports: pass the code to be replaced as an argument instead.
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
      // Jest can't run dynamic imports: esbuild turns them into `require`.
      supported: { 'dynamic-import': false },
      sourcemap: 'inline',
      tsconfigRaw: { compilerOptions: { jsx: 'react-jsx' } },
    }).code,
  }),
  getCacheKey: (source, file) =>
    createHash('sha1').update(version).update(ownSource).update(file).update('\0').update(source).digest('hex'),
};
