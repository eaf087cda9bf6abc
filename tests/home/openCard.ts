import { expect, type Page } from '@playwright/test';
import { longPressAndChoose, scrollTo, signedIn } from '../support';

export const reason = 'the icons that made three customers write to us just to say how clear they are';

export const openCard = async (page: Page, as: string) => {
  await signedIn(page, { as, scene: 'quizend' });
  const card = page.getByText(reason).first();
  await scrollTo(card);
  await card.click();
  await expect(page.getByText('pull down to close')).toBeVisible();
};

export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('dialog').getByRole('button', { name, exact: true });

/** Gives the user's reaction to the open card. */
export const reactButton = (page: Page) => button(page, /^React to /);

/** Needs an administrator's account. */
export async function reportCard(page: Page): Promise<void> {
  await longPressAndChoose(reactButton(page), page.getByText('Report inappropriate content'));
  await page.getByText('Report & Remove').click();
}
