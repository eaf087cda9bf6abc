import { expect, type Page } from '@playwright/test';
import { firstVisit, press, setValue, showsScene, signedIn, test, valueAt } from '../support';

const newcomer = 'newcomer@demo.test';
const leonos = '-LWPrOElCYViBd6j6qP-';

/** Answers the questions from one page on; each answer leads to the next page at once. */
async function answer(page: Page, choices: readonly string[], from = 1): Promise<void> {
  for (const [place, choice] of choices.entries()) {
    await showsScene(page, `housequiz${from + place}`);
    await press(page, choice);
  }
}

test('a new user gets a house by nine answers, and what they earn for it is shown to its members', async ({
  page,
  otherPhone,
}) => {
  await page.clock.install();
  await firstVisit(page, { as: newcomer });
  await press(page, 'Join a house');
  await showsScene(page, 'housesstep');
  await press(page, 'NEXT');
  await showsScene(page, 'houseselection');
  await press(page, 'NEXT');
  await answer(page, ['Getting to know my coworkers', 'Schedule a meeting to meet the team']);
  // The user changes an answer.
  await showsScene(page, 'housequiz3');
  await press(page, 'BACK');
  await showsScene(page, 'housequiz2');
  await press(page, 'BACK');
  await answer(page, [
    'Doing and achieving results',
    'Create a work plan and timeline',
    'Reach a conclusion',
    'Short and to the point',
    'Focused and quick in making decisions',
    'Rarely',
    'Rarely',
    'Always',
    'The taskmaster',
  ]);
  await showsScene(page, 'housebirthday');
  await press(page, 'Month');
  await press(page, 'January');
  await press(page, 'Date');
  await press(page, '31');
  await press(page, 'January');
  await press(page, 'April');
  // April has no 31st: nothing happens before another day is chosen.
  await press(page, 'DONE');
  await press(page, 'Date');
  await press(page, '7');
  await press(page, 'DONE');
  await showsScene(page, 'housebeingplaced');
  await expect
    .poll(() => valueAt<object>('users/newcomer@demo||test'))
    .toMatchObject({ house: leonos, birthday: '04-7' });
  await page.clock.runFor(7000);
  await showsScene(page, 'housecongrate');
  await expect(page.getByText('House of Leonos')).toBeVisible();
  await press(page, 'LEARN MORE');
  await showsScene(page, 'housewelcome');
  await press(page, 'ENTER NOW!');
  await showsScene(page, 'houses');
  await page.getByRole('button', { name: 'View All' }).click();
  await expect(page.getByRole('button', { name: 'Noah Penrose' })).toBeVisible();

  const colleague = await otherPhone();
  const before = { house_id: leonos };
  await signedIn(colleague, { scene: 'houses', props: before });
  const xp = colleague.getByText(/^\d+ XP$/).first();
  const had = Number.parseInt(await xp.innerText(), 10);
  await setValue('superrecogniton/one', { email: newcomer });
  await expect.poll(() => valueAt('superrecogniton/one')).toBeNull();
  await signedIn(colleague, { scene: 'houses', props: before });
  await expect(xp).toHaveText(`${had + 5} XP`);
  await expect(colleague.getByText('Super Recognition: Thanks written with care (1)')).toBeVisible();
});

test('leaving before the last step assigns no house', async ({ page }) => {
  await firstVisit(page, { as: newcomer });
  const answers = [1, 1, 1, 1, 1, 3, 1, 3];
  await signedIn(page, { as: newcomer, scene: 'housequiz9', props: { answers } });
  for (const choice of ['The mediator', 'Month', 'April', 'Date', '7']) await press(page, choice);
  await press(page, 'Close');
  await showsScene(page, 'village');
  await expect(page.getByRole('button', { name: 'House of Delphinus' })).toBeVisible();
});

test('without the question for a birthday, the ninth answer assigns the house; leaving opens no scene later', async ({
  page,
}) => {
  await page.clock.install();
  await firstVisit(page, { as: newcomer });
  await setValue('company/demo/birthday', 'N');
  const answers = [1, 1, 1, 1, 1, 3, 1, 3];
  await signedIn(page, { as: newcomer, scene: 'housequiz9', props: { answers } });
  await page.clock.runFor(1000);
  await page.getByRole('button', { name: 'The mediator' }).dblclick();
  await showsScene(page, 'housebeingplaced');
  await expect
    .poll(() => valueAt<object>('users/newcomer@demo||test'))
    .toMatchObject({ house: '-LWOr-XsbZM2digYl1QL', birthday: '2222-22' });
  await page.getByRole('button', { name: 'Close' }).click();
  await showsScene(page, 'village');
  await page.clock.runFor(10_000);
  await showsScene(page, 'village');
  await expect(page.getByRole('button', { name: 'My House' })).toBeVisible();
});
