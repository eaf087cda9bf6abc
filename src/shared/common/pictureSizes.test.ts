import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { hasOneSize } from './pictureSizes';

const folder = join(__dirname, '../../images');
const files = new Set(readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => `/${file}`));

test('knows which pictures exist in several sizes', () => {
  const pictures = [...files].filter((file) => /\.(png|jpg)$/.test(file) && !/@|^\/phone/.test(file));
  const wrong = pictures.filter((file) => files.has(file.replace(/\.\w+$/, '@3x$&')) === hasOneSize(file));
  expect(pictures.length).toBeGreaterThan(100);
  expect(wrong).toEqual([]);
});
