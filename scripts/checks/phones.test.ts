import { findWrongFiles } from './phones';

const modules = (...files: string[]) => Object.fromEntries(files.map((file, id) => [file, { id, uses: [id + 1] }]));

test.each([
  ["the phone's own file", ['a/Film.tsx', 'a/Film.native.tsx'], modules('a/Film.native.tsx'), 0],
  ["the browser's, for it ends otherwise", ['a/Film.ts', 'a/Film.native.tsx'], modules('a/Film.ts'), 1],
  ['a file that only iPhones have of their own', ['a/health.ts', 'a/health.ios.ts'], modules('a/health.ts'), 0],
  ['nothing of either', ['a/map.ts', 'a/map.native.ts'], modules('a/other.ts'), 0],
  ['a file that imports itself', ['a/reports.native.ts'], { 'a/reports.native.ts': { id: 7, uses: [3, 7] } }, 1],
])('an Android phone gets %s', (_, files, got, count) => {
  expect(findWrongFiles('android', got, files)).toHaveLength(count);
});
