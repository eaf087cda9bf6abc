import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { inlineIcons } from './inlineIcons';
import type { sourceForDensity as Sharpest } from './pictureSource';

// Unit tests resolve `.native` files by default.
const { sourceForDensity } = jest.requireActual<{ sourceForDensity: typeof Sharpest }>('./pictureSource.ts');

test('browsers get back arrows and crosses inline, in development and in a build', () => {
  const cross = inlineIcons.ic_close_20px;
  expect(cross).toMatch(/^data:image\/svg/);
  expect(sourceForDensity({ uri: '/assets/?unstable_path=.%2Fsrc%2Fimages/ic_close_20px.png' })).toBe(cross);
  expect(sourceForDensity({ uri: `/assets/src/images/ic_close_20px.${'0a'.repeat(16)}.png` })).toBe(cross);
  const other = { uri: '/assets/src/images/coin.png' };
  expect(sourceForDensity(other)).toBe(other);
});

test('each inline icon replaces exactly one file', () => {
  const files = readdirSync(join(__dirname, '../../images'), { recursive: true, encoding: 'utf8' });
  const count = (name: string) => files.filter((file) => `/${file}`.endsWith(`/${name}.png`)).length;
  expect(Object.keys(inlineIcons).filter((name) => count(name) !== 1)).toEqual([]);
});
