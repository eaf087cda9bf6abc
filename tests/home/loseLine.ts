import { expect, type Page } from '@playwright/test';

/** The line is lost for a moment: the scene looks again when it is back. */
export const loseLine = async (page: Page) => {
  await page.context().setOffline(true);
  await expect(page.getByText('No Internet Connection…')).toBeVisible();
  await expect(page.getByText(' for ').first()).toBeVisible();
  await page.context().setOffline(false);
};
