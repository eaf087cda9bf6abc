import { expect, type Page, test } from '@playwright/test';
import { showsScene, signedIn } from '../support';

const press = (page: Page, name: string) => page.getByRole('button', { name }).click();

test('a new user gets from the welcome to the summary, also after reloads', async ({ page }) => {
  test.slow();
  await signedIn(page, { as: 'newcomer@demo.test' });
  await expect(page.getByRole('heading', { name: 'Welcome, Noah!' })).toBeVisible();
  await press(page, 'GET STARTED');
  await press(page, 'Good');
  await expect(page.getByRole('heading', { name: 'And that’s how it works' })).toBeVisible();
  await press(page, 'NEXT QUESTION');
  const lookingForward = page.getByText('What are you looking forward to most in your new job?');
  await expect(lookingForward).toBeVisible();

  await page.reload();
  await expect(lookingForward).toBeVisible();
  await page.getByRole('textbox').fill('To meet everybody, and to learn how the team plans its weeks together.');
  await press(page, 'SUBMIT');
  await press(page, 'NEXT');
  await press(page, 'FINAL QUESTIONS');

  await page.getByLabel('Day').fill('31');
  await press(page, 'Month');
  await press(page, 'February');
  await page.getByLabel('Year').fill('2019');
  await press(page, 'SUBMIT');
  await expect(page.getByText('Month/Year Required')).toBeVisible();
  await press(page, 'GOT IT!');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.getByLabel('Day').fill('28');
  await expect(page.getByLabel('Day')).toHaveValue('28');
  await expect(page.getByText(/You’ve been working here for [\d,]+ days. Wow!/)).toBeVisible();
  await press(page, 'SUBMIT');

  await expect(page.getByRole('button', { name: 'Yes' })).toBeVisible();
  await page.reload();
  await press(page, 'Yes');
  await page.getByRole('slider').click();
  await press(page, 'SUBMIT');
  const thanks = page.getByRole('heading', { name: 'Thank you for sharing!' });
  await expect(thanks).toBeVisible();

  await page.reload();
  await expect(thanks).toBeVisible();
  await press(page, 'GO TO DAILY SUMMARY');
  await showsScene(page, 'spark');
});
