import { expect, test } from '@playwright/test';
import { showsScene, signedIn } from '../support';

test('a list keeps its scroll position when the user comes back', async ({ page }) => {
  await signedIn(page, { scene: 'housemembers', props: { house_id: '-LWPrOElCYViBd6j6qP-' } });
  const people = page.getByRole('button', { name: /^\S+ \S+$/ });
  await people.first().hover();
  await page.mouse.wheel(0, 5000);
  const last = people.last();
  await expect(last).toBeInViewport();
  const name = await last.innerText();
  await last.click();
  await showsScene(page, 'profileview');
  await page.goBack();
  await showsScene(page, 'housemembers');
  await expect(page.getByRole('button', { name, exact: true })).toBeInViewport();
});
