import { readConfig, saveConfig } from '#/app/models/config';
import { trackStart } from './index';

test.each([
  ['ten days back', '2030-04-20', '2030-04-27'],
  ['yesterday', '2030-04-29', '2030-04-29'],
  ['nothing', null, '2030-04-30'],
])('after %s the track reads from %s on: %s', (_, valuestring, start) => {
  saveConfig('healthStart', { valuestring });
  expect(trackStart(new Date(2030, 3, 30, 15))).toBe(start);
  expect(readConfig('healthStart')?.valuestring).toBe(start);
});
