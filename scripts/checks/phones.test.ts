import { findWrongFiles } from './phones';

const modules = (...files: string[]) => Object.fromEntries(files.map((file, id) => [file, { id, uses: [id + 1] }]));

test.each([
  ['no problem if it has the native file', ['a/Film.tsx', 'a/Film.native.tsx'], modules('a/Film.native.tsx'), 0],
  [
    "the browser's file, because the native one has another extension",
    ['a/Film.ts', 'a/Film.native.tsx'],
    modules('a/Film.ts'),
    1,
  ],
  ['no problem if only iOS has a file of its own', ['a/health.ts', 'a/health.ios.ts'], modules('a/health.ts'), 0],
  ['no problem if it has neither file', ['a/map.ts', 'a/map.native.ts'], modules('a/other.ts'), 0],
  ['a file that imports itself', ['a/reports.native.ts'], { 'a/reports.native.ts': { id: 7, uses: [3, 7] } }, 1],
])('wrong files in the Android bundle: %s', (_, files, got, count) => {
  expect(findWrongFiles('android', got, files)).toHaveLength(count);
});
