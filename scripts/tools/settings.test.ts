import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { type AddressInfo, createServer, type Server } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { readSettings } from './settings';

const { PORT: _port, HOST: _host, DATA: _data, ...plain } = process.env;
const folder = mkdtempSync(join(tmpdir(), 'settings-'));
const file = join(folder, 'file');
let busy: Server;
beforeAll(async () => {
  writeFileSync(file, '');
  await new Promise<void>((listening) => (busy = createServer().listen(0, '127.0.0.1', listening)));
});
afterEach(() => void (process.env = { ...plain }));
afterAll(() => {
  busy.close();
  rmSync(folder, { recursive: true });
});

test.each([
  ['a word for a port', 'PORT has to be a number', () => ({ PORT: 'abc' })],
  ['a port that is too high', 'PORT has to be a number', () => ({ PORT: '80800' })],
  ['a port in use', 'is in use. Choose another', () => ({ PORT: String((busy.address() as AddressInfo).port) })],
  ['an address of another machine', 'PORT and HOST', () => ({ HOST: '192.0.2.1' })],
  ['a folder that cannot be made', 'DATA', () => ({ DATA: join(file, 'data') })],
])('%s gets a one-line error message', async (_, sentence, settings) => {
  process.env = { ...plain, ...settings() };
  await expect(readSettings()).rejects.toMatchObject({ name: 'Problem', message: expect.stringContaining(sentence) });
});
