import { expect, type Page } from '@playwright/test';
import { press, signedIn, test } from '../support';

const [emma, chloe] = ['employee@demo.test', 'chloe.redfern@demo.test'];
const title = 'What should we stop doing?';

/** Opens a post of the town hall, past its guide, with the newest comments first. */
async function read(page: Page, as: string): Promise<void> {
  await signedIn(page, { as, scene: 'townHallMain' });
  for (const card of ['GO ON', 'SHOW ME HOW', 'GOT IT']) await press(page, card);
  await page.getByText(title).click();
  await page.getByText('Newest First').click();
}

async function comment(page: Page, text: string): Promise<void> {
  await page.getByLabel('Comment here...').fill(text);
  await press(page, 'Send');
  await expect(page.getByText(text)).toBeVisible();
}

test.use({ timezoneId: 'Asia/Bangkok' });

test('what is written in Bangkok and in London is read in both as it came, and as just written', async ({
  page,
  otherPhone,
}) => {
  await read(page, emma);
  await comment(page, 'Asked in Bangkok');
  const london = await otherPhone({ timezoneId: 'Europe/London' });
  await read(london, chloe);
  await comment(london, 'Answered in London');
  for (const [phone, as] of [
    [page, emma],
    [london, chloe],
  ] as const) {
    await read(phone, as);
    await expect(phone.getByText(/Likes • (a few seconds|a minute) ago/)).toHaveCount(2);
    const heightOf = async (text: string) => (await phone.getByText(text).boundingBox())?.y;
    expect(await heightOf('Answered in London')).toBeLessThan((await heightOf('Asked in Bangkok')) ?? 0);
  }
});
