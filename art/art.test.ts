/** @jest-environment node */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import sharp from 'sharp';
import { catalogue } from './catalogue';
import { outputs } from './kit/files';

test('every drawing has its files at their size', async () => {
  const faults: string[] = [];
  const check = async (name: string, w: number, h: number) => {
    const { width, height } = existsSync(name) ? await sharp(name).metadata() : {};
    if (width !== w || height !== h) faults.push(`${name}: ${width} x ${height} instead of ${w} x ${h}`);
  };
  const checks = [...catalogue].flatMap(([file, drawing]) => {
    if ('w' in drawing)
      return outputs(file, drawing).map(([name, scale]) =>
        check(name, Math.round(drawing.w * scale), Math.round(drawing.h * scale)),
      );
    if (!existsSync(file)) faults.push(`${file} is missing`);
    return [];
  });
  await Promise.all(checks);
  expect(faults).toEqual([]);
});

test('every picture, film and sound that the app names exists', () => {
  const sources = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((file) => /\.tsx?$/.test(file));
  const missing = sources.flatMap((source) => {
    const text = readFileSync(join('src', source), 'utf8');
    const named = text.matchAll(/['"](#|\.{1,2})(\/[^'"\n]+\.(?:png|jpg|mp3|m4a|wav|ttf|json))['"]/g);
    return [...named]
      .map(([, root = '', path = '']) => (root === '#' ? join('src', path) : join('src', dirname(source), root + path)))
      .filter((file) => !existsSync(resolve(file)))
      .map((file) => `${file}, named in ${source}`);
  });
  expect(missing).toEqual([]);
});

test('reactions and weather keep the layers and pictures that their screens count on', () => {
  const shapeOf = (name: string) => {
    const film = JSON.parse(readFileSync(`src/animations/${name}.json`, 'utf8'));
    const pictures = film.assets.filter((asset: { p?: string }) => asset.p).length;
    return [film.w, film.h, film.fr, film.ip, film.op, film.layers.length, pictures].join(' ');
  };
  const expected = {
    'reaction-congrats': '420 420 60 0 120 2 1',
    'reaction-laugh': '420 420 60 0 120 3 3',
    'reaction-jealous': '420 420 60 0 120 5 5',
    'reaction-shy': '420 420 60 0 120 5 5',
    'reaction-excited': '420 420 60 0 120 7 7',
    'reaction-crying': '420 420 60 0 120 5 5',
    'reaction-hug': '420 420 60 0 120 5 5',
    'reaction-heart': '420 420 60 0 120 1 1',
    'reaction-angry': '420 420 60 0 120 4 4',
    'reaction-thank-you': '420 420 60 0 120 2 2',
    'reaction-celebrate': '420 420 60 0 120 13 8',
    'reaction-fighting': '420 420 60 0 120 1 1',
    'weather-drizzle': '1026 1026 30 0 120 8 1',
    'weather-rain': '1026 1026 30 0 120 18 2',
    'weather-snow': '1026 1026 30 0 120 12 1',
    ribbon: '360 480 30 0 47 6 3',
    'coin-receive-open': '320 256 60 80 140 18 4',
  };
  expect(Object.fromEntries(Object.keys(expected).map((name) => [name, shapeOf(name)]))).toEqual(expected);
});
