import { expect, type Page } from '@playwright/test';
import { addDocuments, press, showsScene, signedIn, test } from '../support';

const enter = async (page: Page) => {
  await signedIn(page, { scene: 'townHallMain' });
  for (const card of ['GO ON', 'SHOW ME HOW', 'GOT IT']) await press(page, card);
};

/** Adds posts with the same creation time, newer than all others. */
const write = (count: number, name: string, create_date: string, more: object = {}) =>
  addDocuments(
    'townhall',
    Array.from({ length: count }, (_, place) => ({
      type: 'topic',
      title: `${name} ${place + 1}`,
      description: 'Words',
      company: 'demo',
      create_user: 'manager@demo.test',
      create_name: 'Daniel Hargrove',
      create_date,
      pined: false,
      delete: false,
      ...more,
    })),
  );

test('pages of posts that the user may not see do not hide older ones, and no post of the same second is missing', async ({
  page,
}) => {
  await write(31, 'Twin', '2099-01-01 09:00:00');
  const huddles = [{ key: 'nobody', value: 'Nobody', team: true }];
  await write(40, 'Secret', '2099-01-02 09:00:00', { delete: 'huddles', huddles });
  await enter(page);
  await expect(page.getByText(/^Twin \d/).first()).toBeVisible();
  await expect(page.getByText(/^Secret/)).toHaveCount(0);
  const seen = new Set<string>();
  const older = 'The window in the meeting room: open or closed?';
  const isOlderSeen = async () => {
    // Reads all titles at once: rows can change between two reads.
    const titles = page.getByText(/^Twin \d+$/).or(page.getByText(older, { exact: true }));
    for (const title of await titles.allTextContents()) seen.add(title);
    // Scrolls in small steps, because a busy machine renders some rows late.
    await page.mouse.wheel(0, 200);
    return seen.has(older);
  };
  await page.mouse.move(200, 500);
  await expect.poll(isOlderSeen, { intervals: [150] }).toBe(true);
  expect(seen.size).toBe(31 + 1);
});

test('without a connection the rows stay, and new posts load when it is back', async ({ page, context }) => {
  await enter(page);
  const post = page.getByText('What should we stop doing?');
  await expect(post).toBeVisible();
  await page.getByText('The window in the meeting room').click();
  await showsScene(page, 'pollView');
  await context.setOffline(true);
  await press(page, 'Back');
  await showsScene(page, 'townHallMain');
  await expect(page.getByText('No Internet Connection…')).toBeVisible();
  await expect(post).toBeVisible();
  await write(1, 'News', '2099-01-01 09:00:00');
  await context.setOffline(false);
  await expect(page.getByText('News 1')).toBeVisible();
});
