import { expect, test } from '@playwright/test';
import { open, press, showsScene, signedIn } from '../support';

test('a scene whose code fails to load offline says so, and opens once the connection is back', async ({
  page,
  context,
}) => {
  let asked = 0;
  await page.route(/UserGuide/, async (route) => {
    // After a failure the app also fetches the file past the browser's cache.
    if (route.request().resourceType() !== 'script' || ++asked > 1) return route.continue();
    await context.setOffline(true);
    return route.abort();
  });
  const opened = signedIn(page, { scene: 'guides' });
  await expect(page.getByText('No Internet Connection…').last()).toBeVisible();
  await context.setOffline(false);
  await opened;
  expect(asked).toBe(2);
});

test('a scene opens even if it is requested before the shared chunk has loaded', async ({ page }) => {
  let letThrough = () => {};
  const held = new Promise<void>((resolve) => {
    letThrough = resolve;
  });
  await page.route(/__common/, async (route) => {
    await held;
    await route.continue();
  });
  const own = page.waitForResponse(/CodeEntryScreen/);
  await open(page);
  await page.getByLabel('name@company.com').fill('employee@demo.test');
  await own;
  const login = page.getByRole('button', { name: 'Login' });
  await login.click();
  await expect(login).toBeHidden();
  letThrough();
  await expect(page.getByLabel(/^Digit/).first()).toBeFocused();
});

test('a spinner shows while the next scene loads', async ({ page }) => {
  let letThrough = () => {};
  const held = new Promise<void>((resolve) => {
    letThrough = resolve;
  });
  await page.route(/SearchProfileScreen/, async (route) => {
    await held;
    await route.continue();
  });
  await signedIn(page, { scene: 'quizend' });
  const spinner = page.getByRole('progressbar', { name: 'Loading' });
  await expect(spinner).toHaveCount(0);
  await press(page, 'Check in with someone');
  await expect(spinner).toBeVisible();
  letThrough();
  await showsScene(page, 'searchprofile');
  await expect(spinner).toHaveCount(0);
});
