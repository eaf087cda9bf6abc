import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, type Page, test } from '@playwright/test';
import { build } from 'esbuild';
import { createServer, type Server } from '../../backend/server';

declare const sdk: typeof import('./sdk');

let server: Server;
let folder: string;

test.beforeAll(async () => {
  folder = mkdtempSync(join(tmpdir(), 'sdk-'));
  await build({
    entryPoints: [join(__dirname, 'sdk.ts')],
    outfile: join(folder, 'sdk.js'),
    bundle: true,
    globalName: 'sdk',
    logLevel: 'error',
  });
  writeFileSync(join(folder, 'index.html'), '<!doctype html><script src="/sdk.js"></script>');
  server = await createServer({ features: [], app: folder });
});

test.afterAll(async () => {
  await server.close();
  rmSync(folder, { recursive: true });
});

/** Writes a value and a document, and waits until listeners have received both. */
const writeAndHear = (page: Page, name: string, options?: Parameters<typeof sdk.connect>[1]) =>
  page.evaluate(
    async ([set, how]) => {
      const { database, firestore, connect } = sdk;
      const { documents, values } = await connect(set, how);
      const [value, document] = [database.ref(values, 'a/b'), firestore.doc(documents, 'townhall/b')];
      // A first read, because Google's emulator is slow on its first request, and could report the new document as
      // missing.
      await firestore.getDocFromServer(document);
      const received = Promise.all([
        new Promise<void>((resolve) => database.onValue(value, (now) => now.val() === 1 && resolve())),
        new Promise<void>((resolve) => firestore.onSnapshot(document, (now) => now.get('n') === 1 && resolve())),
      ]);
      await Promise.all([database.set(value, 1), firestore.setDoc(document, { n: 1 }), received]);
      return (await firestore.getDocFromServer(document)).data();
    },
    [name, options] as const,
  );

test('a client whose websocket has failed starts with long polling, then switches to a websocket', async ({ page }) => {
  await page.goto(server.address);
  await page.evaluate(() => localStorage.setItem('firebase:previous_websocket_failure', 'true'));
  const polled = page.waitForRequest(/\/\.lp\?start=t/);
  const moved = page.waitForEvent('websocket');
  expect(await writeAndHear(page, 'polling')).toEqual({ n: 1 });
  await polled;
  await moved;
});

test('responses arrive through a network that buffers streams', async ({ page }) => {
  await page.goto(server.address);
  expect(await writeAndHear(page, 'held-back', { longPolling: true })).toEqual({ n: 1 });
});

test('six tabs of one browser can connect at the same time', async ({ context }) => {
  const tabs = await Promise.all(Array.from({ length: 6 }, () => context.newPage()));
  await Promise.all(tabs.map((tab) => tab.goto(server.address)));
  const answers = tabs.map((tab, i) => writeAndHear(tab, 'tabs', { documentsHost: `t${i}.localhost` }));
  expect(await Promise.all(answers)).toEqual(tabs.map(() => ({ n: 1 })));
});
