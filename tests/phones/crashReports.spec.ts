import { readFileSync, writeFileSync } from 'node:fs';
import { expect } from '@playwright/test';
import initSqlJs from 'sql.js';
import { deviceProfile, type Platform } from '../../scripts/phone/deviceProfiles';
import { startPhone } from '../../scripts/phone/startPhone';
import { dataSet } from '../support';
import { test } from './support';

test('an error that is thrown while the first files load is reported', async ({ bundle, baseURL }, info) => {
  const code = readFileSync(bundle.file, 'utf8');
  const withReports = code.replace("dsn: ''", "dsn: 'https://key@reports.test/1'");
  expect(withReports).not.toBe(code);
  const file = info.outputPath('app.js');
  writeFileSync(file, withReports);

  const { Database } = await initSqlJs();
  const damaged = new Database();
  damaged.run('CREATE TABLE row (other TEXT)');
  const phone = await startPhone({
    device: deviceProfile(info.project.name as Platform),
    bundle: { ...bundle, file },
    cloud: baseURL!,
    data: dataSet(),
    memory: { asyncStorage: new Map(), databases: new Map([['/data/brevola.db', damaged]]), asked: new Set() },
  });
  // The phone starts without waiting for anything: on a busy machine that takes long.
  await expect.poll(() => phone.crashReports.join('\n'), { timeout: 90_000 }).toContain('"type":"onerror"');
  expect(phone.crashReports.join('\n')).toContain('no such column');
  phone.close();
});
