import { expect } from '@playwright/test';
import { open, test } from '../support';

test('an error that is thrown while the first files load is reported', async ({ page }) => {
  await page.route('**/index-*.js', async (route) => {
    const response = await route.fetch();
    const body = (await response.text()).replace("dsn:''", "dsn:'http://key@reports.test/1'");
    await route.fulfill({ response, body });
  });
  const reports: string[] = [];
  await page.route('http://reports.test/**', async (route) => {
    reports.push(route.request().postData() ?? '');
    await route.fulfill({ json: {}, headers: { 'Access-Control-Allow-Origin': '*' } });
  });
  // Like a browser whose settings block the site's storage.
  await page.addInitScript(() =>
    Object.defineProperty(window, 'localStorage', {
      get: () => {
        throw new Error('Access to the storage is denied');
      },
    }),
  );
  await open(page);
  await expect.poll(() => reports.join('\n')).toContain('Access to the storage is denied');
});
