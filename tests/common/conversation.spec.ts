import { expect, type Page } from '@playwright/test';
import { documentsOf, signedIn, test, valueAt } from '../support';

const field = (page: Page) => page.getByLabel('Comment here...');
const say = async (page: Page, text: string) => {
  await field(page).fill(text);
  await page.getByLabel('Send').click();
  await expect(field(page)).toHaveValue('');
};
const postWith = async (comments: number) =>
  (await documentsOf('townhall', { commentsall: comments })).map(({ title }) => title);
const coins = () => valueAt<number>('users/employee@demo||test/coin');

test('colleagues talk below a post: a mention, a reply, a coin and a picture arrive', async ({ page, context }) => {
  const [title] = await postWith(6);
  await signedIn(page, { scene: 'conversation' });
  await field(page).pressSequentially('Ask @dan');
  await page.getByText('Daniel Hargrove').click();
  await expect(field(page)).toHaveValue('Ask @Daniel ');
  await page.getByLabel('Send').click();
  await expect(page.getByText('Ask @Daniel')).toBeVisible();
  await expect.poll(() => postWith(7)).toContain(title);

  const other = await context.newPage();
  await signedIn(other, { as: 'manager@demo.test', scene: 'conversation' });
  const comment = other.getByText('Ask @Daniel');
  await comment.scrollIntoViewIfNeeded();
  const before = await coins();
  await comment.click({ delay: 700 });
  await other.getByText('Gift +1 coin to Emma L').click();
  await expect(other.getByText('+1 coin gifted to Emma L')).toBeVisible();
  await expect.poll(coins).toBe(before + 1);
  await comment.click({ delay: 700 });
  await other.getByText('Reply', { exact: true }).last().click();
  await say(other, 'Here I am');
  await expect.poll(() => postWith(8)).toContain(title);
  await other.close();

  await signedIn(page, { scene: 'conversation' });
  const chooser = page.waitForEvent('filechooser');
  await page.getByLabel('Attach a picture').click();
  await (await chooser).setFiles('src/images/coins_x5@3x.png');
  await page.getByLabel('Send').click();
  await expect.poll(() => postWith(9)).toContain(title);

  await signedIn(page, { scene: 'conversation' });
  await page.getByText('Newest First').click();
  await expect(page.getByText('Here I am')).toBeVisible();
  const picture = page.getByLabel('Picture', { exact: true }).locator('img');
  await expect(picture).toBeVisible();
  await expect(picture).not.toHaveJSProperty('naturalWidth', 0);
});
