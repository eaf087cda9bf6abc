import { expect, type Page } from '@playwright/test';
import { press } from '../support';

/**
 * Fills in the welcome form for Noah, but does not send it. Opens Daniel's request first: the other faces can't be
 * tapped while the tray is closed.
 */
export async function writeWelcome(page: Page): Promise<void> {
  await press(page, 'Answer Daniel H');
  await press(page, 'Welcome Noah Penrose');
  await expect(page.getByRole('dialog', { name: 'Noah Penrose' })).toBeVisible();
  for (const field of await page.getByRole('dialog').getByRole('textbox').all()) await field.fill('Hello!');
}
