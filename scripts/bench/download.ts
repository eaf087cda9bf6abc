import type { Request } from '@playwright/test';
import { FIRST_SCRIPTS, scriptsOf } from '../checks/firstDownload';
import type { Measure } from './measure';

const kilobytes = async (requests: Request[]) => {
  const sizes = await Promise.all(requests.map((request) => request.sizes()));
  return sizes.reduce((sum, { responseBodySize }) => sum + responseBodySize, 0) / 1000;
};

/** Measures the compressed JavaScript that is loaded until the sign-in appears. */
export const download: Measure = async ({ browser, server }) => {
  const page = await browser.newPage();
  const scripts: Request[] = [];
  page.on('requestfinished', (request) => {
    if (request.resourceType() === 'script') scripts.push(request);
  });
  const html = (await (await page.goto(server))?.text()) ?? '';
  await page.locator('html[data-scene="login"]').waitFor({ state: 'attached' });
  const named = scriptsOf(html);
  const first = scripts.filter((request) => named.includes(new URL(request.url()).pathname));
  const rows = [
    { what: 'First JavaScript', value: await kilobytes(first), unit: 'KB', limit: FIRST_SCRIPTS },
    { what: 'All JavaScript until sign-in shows', value: await kilobytes(scripts), unit: 'KB' },
  ];
  await page.close();
  return rows;
};
