import { expect, type Page, test } from '@playwright/test';
import { mail, open, setValue, showsScene, signedIn } from '../support';

const boxes = (page: Page) => page.getByLabel(/^Digit/);

const askForCode = async (page: Page, address: string) => {
  await open(page);
  await page.getByLabel('name@company.com').fill(address);
  await page.getByRole('button', { name: 'Login' }).click();
  await showsScene(page, 'scanqrcode');
  await expect(boxes(page).first()).toBeFocused();
};

const mailedCode = async (to: string) => /\d{4}/.exec((await mail(to)).subject)![0];

test('an address and the mailed code open the first question, and the next start opens it at once', async ({
  page,
}) => {
  await askForCode(page, ' Employee@Demo.test ');
  await page.keyboard.type(await mailedCode('employee@demo.test'));
  await showsScene(page, 'questions');

  await page.reload();
  await showsScene(page, 'questions');
});

test('all pictures of the next scene have loaded when it opens', async ({ page }) => {
  await open(page);
  const address = page.getByLabel('name@company.com');
  await address.fill('employee@demo.test');
  const late = page.evaluate(
    () =>
      new Promise<string[]>((resolve) => {
        const look = () => resolve([...document.images].filter(({ complete }) => !complete).map(({ src }) => src));
        new MutationObserver(look).observe(document.documentElement, { attributeFilter: ['data-scene'] });
      }),
  );
  await page.getByRole('button', { name: 'Login' }).click();
  expect(await late).toEqual([]);
});

test('after three wrong codes an empty form opens', async ({ page }) => {
  await askForCode(page, 'employee@demo.test');
  const right = await mailedCode('employee@demo.test');
  const wrong = right === '0000' ? '1111' : '0000';

  await page.keyboard.type(wrong);
  await expect(page.getByText('You have 2 attempts remaining.')).toBeVisible();
  await expect(boxes(page).first()).toBeFocused();
  await page.keyboard.type(wrong);
  await expect(page.getByText('You have 1 attempt remaining.')).toBeVisible();
  await page.keyboard.type(wrong);

  await showsScene(page, 'login');
  await expect(page.getByLabel('name@company.com')).toHaveValue('');
  await expect(page.getByRole('alert')).toHaveCount(0);
});

test('a restart still asks for the code, and going back shows the typed address', async ({ page }) => {
  await askForCode(page, 'employee@demo.test');
  await page.reload();
  await showsScene(page, 'scanqrcode');
  await page.goBack();
  await showsScene(page, 'login');
  await expect(page.getByLabel('name@company.com')).toHaveValue('employee@demo.test');
});

test('digits can be deleted, and a copied code can be pasted', async ({ page }) => {
  await askForCode(page, 'employee@demo.test');
  const values = () => boxes(page).evaluateAll((inputs) => inputs.map((input) => (input as HTMLInputElement).value));

  await page.keyboard.type('123');
  await page.keyboard.press('Backspace');
  expect(await values()).toEqual(['1', '2', '', '']);
  await boxes(page).nth(1).click();
  expect(await values()).toEqual(['1', '', '', '']);

  await boxes(page)
    .first()
    .fill(await mailedCode('employee@demo.test'));
  await showsScene(page, 'questions');
});

test('a company’s single sign-on page returns to the app, signed in', async ({ page }) => {
  await open(page);
  await page.getByLabel('name@company.com').fill('sso@demo.test');
  await page.keyboard.press('Enter');

  await expect(page.getByRole('heading', { name: 'Harbour Works' })).toBeVisible();
  await page.getByLabel('Work e-mail').fill('sso@demo.test');
  await page.getByRole('button', { name: 'Sign on' }).click();
  await showsScene(page, 'questions');
});

test('after more than a month without a visit the user has to sign in again', async ({ page }) => {
  await signedIn(page);
  await showsScene(page, 'questions');
  await page.clock.setSystemTime(Date.now() + 40 * 86_400_000);
  await page.reload();
  await showsScene(page, 'login');
});

test('the back end can sign a user out at once and permanently', async ({ page }) => {
  await signedIn(page, { scene: 'questions' });
  let coin = 500;
  // A new balance shows that the listener on the user's record is active.
  await expect(async () => {
    await setValue('users/employee@demo||test/coin', ++coin);
    await expect(page.getByText(String(coin))).toBeVisible({ timeout: 500 });
  }).toPass();
  await setValue('users/employee@demo||test/email', null);
  await showsScene(page, 'login');
  await page.reload();
  await showsScene(page, 'login');
});

test('signing out or in applies to all tabs, and removes the last user’s data', async ({ page, context }) => {
  // Two tabs start the app six times.
  test.slow();
  await signedIn(page, { scene: 'questions' });
  const other = await context.newPage();
  await open(other, { scene: 'loginpolicy' });
  await other.getByRole('button', { name: 'I DO NOT AGREE' }).click();
  await other.getByRole('button', { name: 'LOG OUT' }).click();
  await showsScene(other, 'login');
  await showsScene(page, 'login');
  const kept = () => page.evaluate(() => JSON.stringify(localStorage));
  await expect.poll(kept).not.toContain('employee@demo.test');

  await askForCode(other, 'manager@demo.test');
  await other.keyboard.type(await mailedCode('manager@demo.test'));
  await showsScene(other, 'questions');
  await showsScene(page, 'questions');
  expect(await kept()).toContain('manager@demo.test');
});
