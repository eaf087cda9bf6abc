import { expect, type Page, test } from '@playwright/test';
import { cloudClock, documentsOf, lookElsewhere, press, setValue, showsScene, signedIn, valueAt } from '../support';
import { addReviewer } from './addReviewer';

const ask = (page: Page, question: { page: number; [field: string]: unknown }, as = 'employee@demo.test') =>
  signedIn(page, { as, scene: 'questions', props: question });
const answered = async (pages: number) => {
  const [question] = await documentsOf('users_questions', { pages, priority: 0 });
  return question;
};
const closed = (pages: number) => expect.poll(async () => (await answered(pages))?.status).toBe('close');

test('coins reach the chosen colleague once', async ({ page }) => {
  await ask(page, { page: 3 });
  const before = await valueAt<number>('users/thai@demo||test/coin');
  const field = page.getByPlaceholder('Select Recipient');
  const reason = page.getByPlaceholder('helping with...');
  await reason.fill('late shift');
  await press(page, 'SUBMIT');
  await expect(page.getByText('Your submission is too short. Please give us more!')).toBeVisible();

  await reason.fill('taking the late shift');
  await field.fill('ploy');
  await page.getByText('Ploy Wongsakul').click();
  await expect(field).toHaveValue('Ploy Wongsakul');
  await field.fill('Ploy Wongsaku');
  await press(page, 'SUBMIT');
  await expect(page.getByText('Please select a recipient')).toBeVisible();
  await press(page, 'OK');
  expect(await answered(3)).toMatchObject({ status: 'open' });

  await page.getByText('Ploy Wongsakul').click();
  await page.getByRole('button', { name: 'SUBMIT' }).dblclick();
  await showsScene(page, 'quizend');
  await closed(3);
  await expect.poll(() => valueAt('users/thai@demo||test/coin')).toBe(before + 2);
  expect(await documentsOf('here_point', { sender_email: 'employee@demo.test', status: 'N' })).toEqual([
    expect.objectContaining({ send_to_email: 'thai@demo.test', reason: 'taking the late shift', actpage: 'show' }),
  ]);
});

test('coins for a colleague who has just left are not given, and the reason stays', async ({ page }) => {
  await ask(page, { page: 3 });
  await page.getByPlaceholder('helping with...').fill('taking the late shift');
  await page.getByPlaceholder('Select Recipient').fill('ploy');
  await page.getByText('Ploy Wongsakul').click();
  await setValue('users/thai@demo||test', null);
  await press(page, 'SUBMIT');
  await expect(page.getByText('Ploy Wongsakul is no longer here')).toBeVisible();
  await expect(page.getByPlaceholder('helping with...')).toHaveValue('taking the late shift');
  expect(await answered(3)).toMatchObject({ status: 'open' });
});

test('an anonymous note reaches only its manager', async ({ page }) => {
  const note = 'The new rota gives us all more sleep. Thank you!';
  await ask(page, { page: 19, points: -1 });
  await page.getByRole('textbox').fill('!!!!!!!!!!!!!!!!');
  await press(page, 'SUBMIT');
  await expect(page.getByText("Please write something meaningful here, it's important!")).toBeVisible();
  await page.getByRole('textbox').fill(note);
  await page.getByRole('switch').click();
  await lookElsewhere(page);
  await page.reload();
  await showsScene(page, 'questions');
  await expect(page.getByText('Send as anonymous')).toBeVisible();
  await press(page, 'SKIP');
  await press(page, 'No');
  await press(page, 'SUBMIT');
  await expect(page.getByText('How are you feeling at work today?')).toBeVisible();
  await closed(19);
  expect(await answered(19)).toMatchObject({ answer: note, send_anonymous: 1 });
  const thread = { user_create: 'employee@demo.test', questions_key: 'special-note' };
  const readers = async () => (await documentsOf('messages', thread)).map(({ user }) => user);
  await expect.poll(readers).toEqual(expect.arrayContaining(['employee@demo.test', 'manager@demo.test']));
  expect(await readers()).toHaveLength(2);
});

test('direct reports get gems, each with a reason, and going back keeps the reasons', async ({ page }) => {
  await ask(page, { page: 4 }, 'manager@demo.test');
  const before = await valueAt<number>('users/employee@demo||test/gem');
  await press(page, 'SUBMIT');
  await expect(page.getByText('Please select people')).toBeVisible();
  await press(page, 'OK');
  await page.getByText('Ploy Wongsakul').click();
  await page.getByText('Emma Lindley').click();
  await press(page, 'SUBMIT');
  await page.getByLabel('Reason for Emma Lindley').fill('the launch');
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('button', { name: 'SUBMIT' }).click();
  await expect(page.getByText('Please input reason')).toBeVisible();
  await press(page, 'OK');
  await press(page, 'BACK');
  await press(page, 'SUBMIT');
  await expect(page.getByLabel('Reason for Emma Lindley')).toHaveValue('the launch');
  await page.getByLabel('Reason for Ploy Wongsakul').fill('the party');
  await dialog.getByRole('button', { name: 'SUBMIT' }).click();
  await showsScene(page, 'quizend');
  await expect.poll(() => valueAt('users/employee@demo||test/gem')).toBe(before + 1);
  expect(await answered(4)).toMatchObject({
    emails: ['employee@demo.test', 'thai@demo.test'],
    reason: ['the launch', 'the party'],
  });
});

test('gems are not given while one of the people has another manager, and the other reason stays', async ({ page }) => {
  await ask(page, { page: 4 }, 'manager@demo.test');
  const before = await valueAt<number>('users/employee@demo||test/gem');
  const names = ['Ploy Wongsakul', 'Emma Lindley'];
  for (const name of names) await page.getByText(name).click();
  await press(page, 'SUBMIT');
  for (const name of names) await page.getByLabel(`Reason for ${name}`).fill('the launch');
  await setValue('users/thai@demo||test/boss', 'admin@demo.test');
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('button', { name: 'SUBMIT' }).click();
  await expect(page.getByText('Ploy Wongsakul no longer reports to you')).toBeVisible();
  expect(await answered(4)).toMatchObject({ status: 'open' });
  await press(page, 'OK');
  await press(page, 'BACK');
  await page.getByText('Ploy Wongsakul').click();
  await press(page, 'SUBMIT');
  await expect(page.getByLabel('Reason for Emma Lindley')).toHaveValue('the launch');
  await dialog.getByRole('button', { name: 'SUBMIT' }).click();
  await showsScene(page, 'quizend');
  await expect.poll(() => valueAt('users/employee@demo||test/gem')).toBe(before + 1);
});

test('chosen reviewers get the request, and the skill is stored', async ({ page }) => {
  await ask(page, { page: 20 });
  await press(page, 'SUBMIT');
  await expect(page.getByText('Please select at least one peer before submitting')).toBeVisible();
  await addReviewer(page);
  await expect(page.getByText('Ploy W', { exact: true })).toBeVisible();
  await press(page, 'SUBMIT');
  await press(page, 'Go Back');
  await page.getByPlaceholder('E.g., Sales Pitching, SQL, Leadership').fill('SQL');
  await press(page, 'SUBMIT');
  await showsScene(page, 'spark');
  await expect
    .poll(() => valueAt('users/thai@demo||test/usersfeedback'))
    .toContainEqual(expect.objectContaining({ email: 'employee@demo.test' }));
  expect(await documentsOf('develop_skills', { email: 'employee@demo.test' })).toEqual([
    expect.objectContaining({ skill: 'SQL' }),
  ]);
});

test('the page for peer feedback can be postponed by a week within the month', async ({ page }) => {
  const tenth = new Date();
  tenth.setUTCMonth(tenth.getUTCMonth() + 1, 10);
  tenth.setUTCHours(5);
  await cloudClock({ now: tenth.toISOString() });
  await page.clock.setFixedTime(tenth);
  await ask(page, { page: 20 });
  await press(page, 'SKIP');
  await page.getByRole('radio', { name: 'After 2 weeks' }).click();
  await press(page, 'CANCEL');
  await press(page, 'SKIP');
  await expect(page.getByRole('radio', { name: 'Next month' })).toBeChecked();
  await page.getByRole('radio', { name: 'Next week' }).click();
  await press(page, 'CONFIRM');
  await showsScene(page, 'spark');
  const nextWeek = `${tenth.toISOString().slice(0, 8)}17`;
  await expect.poll(() => answered(20)).toMatchObject({ status: 'open', date: nextWeek });
});
