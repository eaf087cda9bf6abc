import type { Page } from '@playwright/test';

/** Asks Ploy for feedback, in the question for reviewers. */
export async function addReviewer(page: Page): Promise<void> {
  await page.getByText('Add Reviewer').first().click();
  await page.getByPlaceholder('Select Peer Reviewer').fill('ploy wong');
  await page.getByText('Ploy Wongsakul').click();
}
