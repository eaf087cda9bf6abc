import { expect, type Page } from '@playwright/test';
import { documentsOf, press, setDocument, signedIn, test } from '../support';

const [emma, chloe, daniel] = ['employee@demo.test', 'chloe.redfern@demo.test', 'manager@demo.test'];
const title = 'What should we stop doing?';

/** Opens a post of the town hall, after its guide, with the newest comments first. */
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

test('comments from Bangkok and London are in the right order in both, and dated as recent', async ({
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

test('an anonymous message that was sent from London a minute ago is dated "Today" in Bangkok', async ({ page }) => {
  const [hidden] = await documentsOf('messages', { user: daniel, type: 'Y', send_anonymous: 1 });
  const now = new Date();
  // After midnight in Bangkok, but still the evening before in London.
  now.setUTCHours(18, 30);
  const date = `${now.toISOString().slice(0, 10)} 18:29:00`;
  const answers = [{ user: chloe, firstname: 'Chloe', lastname: 'Redfern', date, message: 'The lifts are slow' }];
  const message = { ...hidden, id: 'lifts', user_create: chloe, createdate: date, updatedate: date, answers };
  await setDocument('messages/lifts', message);
  await page.clock.setSystemTime(now);
  await signedIn(page, { as: daniel, scene: 'myprofile', home: 'N' });
  await page.getByText('OKAY, I GOT IT').click();
  const card = page.locator('div', { has: page.getByText('The lifts are slow') });
  await expect(card.getByText('Anonymous • Today').first()).toBeVisible();
});
