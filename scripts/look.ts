import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs, stripVTControlCharacters } from 'node:util';
import { type Browser, chromium, devices, type Page, type Request } from '@playwright/test';
import { browserFlags, findChromium } from './tools/chromium';
import { serverToLookAt } from './tools/server';
import { Problem } from './tools/steps';

const help = `Saves pictures of a scene on a small and a tall phone, in English and in Thai.

  npm run look -- SCENE [options]

  --as EMAIL     who is signed in (employee@demo.test; '' for nobody)
  --props JSON   the scene's props, for example '{"id":"a1"}'
  --data NAME    the data set to open (else each picture gets a fresh copy of the demo)
  --wait TEXT    waits until this text shows
  --out DIR      where the pictures go (looks)

The pictures come from the server that APP_URL names, else from "npm run dev" if it runs in this folder,
else from a build of the sources as they are now.`;

const phones = { small: { width: 360, height: 640 }, tall: { width: 412, height: 915 } };
const languages = ['en', 'th'];
const views = Object.entries(phones).flatMap(([phone, viewport]) =>
  languages.map((language) => ({ name: `${phone}-${language}`, viewport, language })),
);
type View = (typeof views)[number];

const readWish = (args: string[]) => {
  const text = { type: 'string' } as const;
  const options = { as: text, props: text, data: text, wait: text, out: text, help: { type: 'boolean' } } as const;
  try {
    const { values, positionals } = parseArgs({ args, options, allowPositionals: true });
    if (values.props) JSON.parse(values.props);
    return { as: 'employee@demo.test', out: 'looks', ...values, scene: values.help ? '' : (positionals[0] ?? '') };
  } catch (error) {
    throw new Problem(`${String(error)}\n\n${help}`);
  }
};
type Wish = ReturnType<typeof readWish>;

const addressOf = (server: string, wish: Wish, view: View) => {
  const address = new URL(server);
  address.search = new URLSearchParams({
    data: wish.data ?? `demo--look-${process.pid}-${view.name}`,
    scene: wish.scene,
    language: view.language,
    animate: 'N',
    ...(wish.as && { as: wish.as }),
    ...(wish.props && { props: wish.props }),
  }).toString();
  return address.href;
};

/** Follows the code, films and pictures that the page fetches; the cloud's own requests stay open for good. */
const watchLoads = (page: Page) => {
  const loading = new Set<Request>();
  let changed = Date.now();
  const isPart = (request: Request) => /\.(js|bundle|json|png|jpg|svg|ttf)$/.test(new URL(request.url()).pathname);
  const note = (change: (request: Request) => void) => (request: Request) => {
    if (!isPart(request)) return;
    change(request);
    changed = Date.now();
  };
  page.on(
    'request',
    note((request) => loading.add(request)),
  );
  for (const end of ['requestfinished', 'requestfailed'] as const) {
    page.on(
      end as 'requestfinished',
      note((request) => loading.delete(request)),
    );
  }
  return async () => {
    const latest = Date.now() + 20_000;
    while (Date.now() < latest && (loading.size || Date.now() - changed < 400)) await page.waitForTimeout(50);
  };
};

/** Waits until the page stands still, for three seconds at most. */
const settledPicture = async (page: Page): Promise<Buffer> => {
  const end = Date.now() + 3000;
  let picture = await page.screenshot();
  while (Date.now() < end) {
    const next = await page.screenshot();
    if (next.equals(picture)) break;
    picture = next;
  }
  return picture;
};

/** Saves one picture and gives back everything that went wrong in the page. */
const takePicture = async (browser: Browser, server: string, wish: Wish, view: View): Promise<string[]> => {
  const faults: string[] = [];
  const page = await browser.newPage({ ...devices['Pixel 7'], viewport: view.viewport, deviceScaleFactor: 2 });
  page.on('pageerror', (error) => faults.push(error.stack ?? error.message));
  page.on('console', (message) => {
    if (message.type() === 'error') faults.push(`${message.text()} (${message.location().url})`);
  });

  const everythingLoaded = watchLoads(page);
  await page.goto(addressOf(server, wish, view));
  const shown = page.locator('html[data-scene]').and(page.locator(`[data-scene="${wish.scene}"]`));
  await shown.waitFor({ state: 'attached', timeout: 20_000 }).catch(async () => {
    const instead = await page.locator('html').getAttribute('data-scene');
    faults.push(`The scene "${wish.scene}" did not open. The page shows ${instead ? `"${instead}"` : 'no scene'}.`);
  });
  if (wish.wait) {
    const text = page.getByText(wish.wait).first();
    await text.waitFor({ timeout: 10_000 }).catch(() => faults.push(`The text "${wish.wait}" did not show.`));
  }
  await everythingLoaded();
  writeFileSync(join(wish.out, `${wish.scene}-${view.name}.png`), await settledPicture(page));
  await page.close();
  return faults;
};

const look = async (wish: Wish) => {
  const server = await serverToLookAt();
  const browser = await chromium.launch({ executablePath: findChromium(), args: browserFlags });
  mkdirSync(wish.out, { recursive: true });
  const faults = await Promise.all(views.map((view) => takePicture(browser, server, wish, view)));
  await browser.close();

  for (const view of views) console.log(join(wish.out, `${wish.scene}-${view.name}.png`));
  const different = [...new Set(faults.flat().map(stripVTControlCharacters))];
  console.log(different.length ? `\nErrors in the page:\n${different.join('\n')}` : 'No errors in the page.');
};

export default async (args: string[]) => {
  const wish = readWish(args);
  if (wish.scene) await look(wish);
  else console.log(help);
  process.exit();
};
