import { expect, type Page, test } from '@playwright/test';
import { cloudClock, documentsOf, mail, signedIn } from '../support';

const [manager, admin] = ['manager@demo.test', 'admin@demo.test'];

async function settings(page: Page, as?: string): Promise<void> {
  await signedIn(page, { scene: 'myprofile', ...(as && { as }) });
  await page.getByRole('tab', { name: 'SETTINGS' }).click();
  await expect(page.getByText('Product Design').or(page.getByText('People & Culture')).last()).toBeVisible();
}

const setting = (page: Page, name: string) => page.getByRole('switch', { name });

test('an employee requests another manager, who has a new report after the approval', async ({ page }) => {
  await settings(page);
  await page.getByRole('button', { name: 'Daniel Hargrove' }).click();
  await page.getByPlaceholder('Enter Manger Name').fill('grace');
  await page.getByText('Grace Ellwood').click();
  await page.getByText('UPDATE INFO').click();
  await expect(page.getByText('Your update request has been sent')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  const { text } = await mail(admin);
  await page.goto(/http\S+/.exec(text)?.[0] ?? '');
  await page.getByRole('button', { name: 'Approve' }).click();
  await expect(page.getByRole('heading', { name: 'Approved' })).toBeVisible();
  await settings(page);
  await expect(page.getByText('Grace Ellwood')).toBeVisible();
  await settings(page, admin);
  await expect(page.getByText('MY DIRECT REPORTS (1)')).toBeAttached();
  await page.getByLabel('Edit Emma Lindley').click();
  await page.getByText('REMOVE', { exact: true }).click();
  await expect(page.getByText('Pending admin review')).toBeVisible();
});

test('a holiday and the recipient of the team’s feedback are stored', async ({ page }) => {
  const { now } = await cloudClock({ by: 0 });
  const day = (days: number) => new Date(Date.parse(now) + days * 86_400_000).toISOString().slice(0, 10);
  await page.clock.install({ time: `${day(0)}T05:00:00Z` });
  await settings(page, manager);
  await page.getByText('Add Holidays').click();
  const inWords = new Intl.DateTimeFormat('en-GB', { dateStyle: 'long', timeZone: 'UTC' });
  for (const chosen of [day(1), day(2)]) {
    const button = page.getByRole('button', { name: inWords.format(new Date(chosen)), exact: true });
    if (!(await button.count())) await page.getByLabel('Next month').click();
    await button.click();
  }
  await page.getByText('Continue to Attend').click();
  await page.getByRole('radio', { name: 'Redirect to Helena' }).click();
  await expect(page.getByText("Temporarily redirect the team's feedback to Helena during your absence.")).toBeVisible();

  await settings(page, manager);
  await expect(page.getByText('Redirect to Helena')).toBeVisible();
  await cloudClock({ by: 86_400_000 });
  expect(await documentsOf('users_questions', { users: manager, date: day(1) })).toEqual([]);
  await page.getByLabel('Remove holidays').click();
  await expect(page.getByText('Add Holidays')).toBeVisible();
  await expect.poll(() => documentsOf('holiday_users', { email: manager })).toEqual([]);
});

test('a switch does not move while offline', async ({ page, context }) => {
  await settings(page);
  await context.setOffline(true);
  await expect(page.getByText('No Internet Connection…').last()).toBeAttached();
  await setting(page, 'Brevola Village').click();
  await expect(setting(page, 'Brevola Village')).toBeChecked();
  await context.setOffline(false);
  await expect(page.getByText('No Internet Connection…')).toHaveCount(0);
  for (const name of ['Brevola Village', 'Sound Effects']) {
    await setting(page, name).click();
    await expect(setting(page, name)).not.toBeChecked();
  }
  await settings(page);
  for (const name of ['Brevola Village', 'Sound Effects']) await expect(setting(page, name)).not.toBeChecked();
});

test('the inbox is filtered until the filter is removed', async ({ page }) => {
  await signedIn(page, { as: manager, scene: 'myprofile' });
  await page.getByText('OKAY, I GOT IT').click();
  await page.getByRole('button', { name: 'Filter' }).last().click();
  await page.getByPlaceholder('Search by keyword').fill('canal');
  await page.getByText('FILTER', { exact: true }).click();
  await expect(page.getByText('Reply here...')).toHaveCount(1);
  await page.getByText('Filter On').click();
  await page.getByPlaceholder('Search by keyword').fill('when priorities change');
  await page.getByText('FILTER', { exact: true }).click();
  const report = page.waitForEvent('popup');
  await page.getByText('View complete report').click();
  await expect((await report).getByText('Tell us earlier when priorities change')).toBeVisible();
  await page.getByText('Filter On').click();
  await page.getByText('RESET').click();
  await page.getByText('FILTER', { exact: true }).click();
  await expect(page.getByText('Reply here...')).not.toHaveCount(1);
  await expect(page.getByText('Filter On')).toHaveCount(0);
});
