import { expect, type Page } from '@playwright/test';
import { press } from '../support';

/** Writes to Noah, who is new: DELIVER NOTE is left to do. Only the face in front can be tapped before the others come out. */
export async function writeWelcome(page: Page): Promise<void> {
  await press(page, 'Answer Daniel H');
  await press(page, 'Welcome Noah Penrose');
  await expect(page.getByRole('dialog', { name: 'Noah Penrose' })).toBeVisible();
  for (const field of await page.getByRole('dialog').getByRole('textbox').all()) await field.fill('Hello!');
}
