import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { inlineIcons } from './inlineIcons';
import type { sharpest as Sharpest } from './pictureSource';

// Unit tests run the phone's file.
const { sharpest } = jest.requireActual<{ sharpest: typeof Sharpest }>('./pictureSource.ts');

test('browsers need no file for a back arrow or a cross, in development and in a build', () => {
  const cross = inlineIcons.ic_close_20px;
  expect(cross).toMatch(/^data:image\/svg/);
  expect(sharpest({ uri: '/assets/?unstable_path=.%2Fsrc%2Fimages/ic_close_20px.png' })).toBe(cross);
  expect(sharpest({ uri: `/assets/src/images/ic_close_20px.${'0a'.repeat(16)}.png` })).toBe(cross);
  const other = { uri: '/assets/src/images/coin.png' };
  expect(sharpest(other)).toBe(other);
});

test('each stands for exactly one picture', () => {
  const files = readdirSync(join(__dirname, '../../images'), { recursive: true, encoding: 'utf8' });
  const count = (name: string) => files.filter((file) => `/${file}`.endsWith(`/${name}.png`)).length;
  expect(Object.keys(inlineIcons).filter((name) => count(name) !== 1)).toEqual([]);
});
