import { expect, type Page } from '@playwright/test';
import { documentsOf, firstVisit, press, showsScene, signedIn, test, valueAt } from '../support';

const newcomer = 'newcomer@demo.test';
/** Uses the keyboard: a click on the building, at the map's left edge, would first scroll the map. */
const enter = (page: Page) => page.getByRole('button', { name: /^University/ }).press('Enter');
const follows = (page: Page, topic: string) =>
  page.getByRole('switch', { name: `Follow ${topic}`, exact: true }).filter({ visible: true });
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click();
const session = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`^${name}`) }).filter({ visible: true });

test('a new user reads the welcome letter, follows a topic and adds one, which colleagues see', async ({
  page,
  otherPhone,
}) => {
  await firstVisit(page, { as: newcomer });
  await enter(page);
  await showsScene(page, 'universitycongrate');
  await expect(page.getByText('Congratulations!')).toBeVisible();
  await press(page, 'GET STARTED');
  await showsScene(page, 'universityselecttopic');
  await follows(page, 'Calm').click();
  await expect(follows(page, 'Calm')).toBeChecked();
  await press(page, 'GO TO SESSIONS');
  await showsScene(page, 'university');
  expect(await valueAt('users/newcomer@demo||test/session_topic')).toBe(true);

  await press(page, '+ Add Topic');
  await page.getByPlaceholder('Topic Name').fill('Morning yoga');
  await press(page, 'ADD');
  await press(page, 'SELECT');
  await expect(follows(page, 'Morning yoga')).toBeChecked();
  await expect(follows(page, 'Calm')).toBeChecked();
  expect(await documentsOf('classrooms_topic', { name: 'Morning yoga' })).toMatchObject([
    { email: newcomer, company: 'demo', follower: 1, image: expect.stringContaining('cover_5') },
  ]);

  const colleague = await otherPhone();
  await signedIn(colleague, { scene: 'universityselecttopic' });
  await follows(colleague, 'Morning yoga').click();
  await colleague.getByRole('button', { name: 'Morning yoga, 2 followers' }).click();
  await showsScene(colleague, 'universitytopicdetail');
  await expect(colleague.getByText('Following', { exact: true })).toBeVisible();

  // The welcome letter shows only once.
  await press(page, 'Close');
  await showsScene(page, 'village');
  await enter(page);
  await showsScene(page, 'university');
});

test('each list shows its own status of a session', async ({ page }) => {
  await signedIn(page, { scene: 'university', as: 'admin@demo.test' });
  await expect(session(page, 'Spreadsheets without fear.*0 spots available')).toBeVisible();
  await tab(page, 'My Sessions');
  await expect(session(page, 'Feedback that lands.*Completed \\(\\+')).toBeVisible();
  await tab(page, 'All');
  await expect(session(page, 'Spreadsheets without fear.* at ')).toBeVisible();
});
