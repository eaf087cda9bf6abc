import type { Page } from '@playwright/test';
import { holdToConfirm, press, signedIn } from '../support';

export async function buyIceCream(page: Page): Promise<void> {
  await press(page, /Ice cream.*REDEEM NOW/);
  await holdToConfirm(page, /^REDEEM 15 coins$/);
}

/** Opens the gift shop, and chooses a coffee for a colleague. The caller presses SEND AS GIFT. */
export async function chooseCoffeeFor(page: Page, receiver: string, as = 'employee@demo.test'): Promise<void> {
  await signedIn(page, { as, scene: 'giftshop' });
  await press(page, /Coffee for two/);
  await page.getByPlaceholder('Send to').fill(receiver);
  await press(page, new RegExp(receiver));
}
