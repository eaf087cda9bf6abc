import type { Page } from '@playwright/test';

/** Chooses Ploy as a reviewer, on the page for peer feedback. */
export async function addReviewer(page: Page): Promise<void> {
  await page.getByText('Add Reviewer').first().click();
  await page.getByPlaceholder('Select Peer Reviewer').fill('ploy wong');
  await page.getByText('Ploy Wongsakul').click();
}
