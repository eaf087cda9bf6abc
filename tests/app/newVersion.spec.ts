import { expect } from '@playwright/test';
import { propsOf } from '../scenes';
import { company, signedIn, test } from '../support';

test('a missing script reloads the page with a new version, but only once', async ({ page }) => {
  const topic = { scene: 'topicView', props: await propsOf('topicView', company()) };
  // Posts show their author: "Kanya P".
  const creator = page
    .getByRole('button', { name: /^\w+ \w$/ })
    .filter({ visible: true })
    .first();
  await signedIn(page, topic);
  await page.getByPlaceholder('Comment here...').fill('Half a thought');

  // Many hosts send the start page instead of a missing file.
  await page.route('**/ProfileViewScreen-*.js', (route) =>
    route.fulfill({ contentType: 'text/html', body: '<!DOCTYPE html>' }),
  );
  const asked = { byBrowser: 0, byApp: 0 };
  await page.route(/localhost:\d+\/(\?.*)?$/, async (route) => {
    if (route.request().isNavigationRequest()) {
      asked.byBrowser++;
      return route.continue();
    }
    asked.byApp++;
    const response = await route.fetch();
    const body = (await response.text()).replace(/(\/index-[^"]*\.js)/, '$1?new');
    return route.fulfill({ response, body });
  });
  const reloaded = page.waitForEvent('load');
  await creator.click();
  await reloaded;
  expect(asked).toEqual({ byBrowser: 1, byApp: 1 });

  await signedIn(page, topic);
  await expect(page.getByPlaceholder('Comment here...')).toHaveValue('Half a thought');
  await creator.click();
  await expect.poll(() => asked.byApp).toBeGreaterThan(2);
  expect(asked.byBrowser).toBe(2);
  await page.unrouteAll({ behavior: 'ignoreErrors' });
});
