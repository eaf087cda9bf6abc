import { expect } from '@playwright/test';
import { namedHouses } from '../../src/shared/houses/named';
import { setValue, signedIn, test } from '../support';

const { house_id } = namedHouses.leonos;
const first = ['Anna', 'Somchai', 'Marta', 'Hannah', 'Nurul', 'Oliver', 'Johanna', 'Ploy', 'Daniela', 'Marlon', 'Mark'];
const last = ['Lindqvist', 'Wongsakul', 'Hartmann', 'Okafor', 'Brannigan', 'Suwannarat', 'Moreira'];
const emailOf = (index: number) => `p${index}@demo.test`;
const people = Array.from({ length: 3000 }, (_, index) => {
  const [firstname, lastname] = [first[index % first.length], `${last[index % last.length]} ${index}`];
  const name = `${firstname} ${lastname}`;
  return [`p${index}@demo||test`, { email: emailOf(index), firstname, lastname, name, house: house_id }];
});
const users = Array.from({ length: 40 }, (_, index) => emailOf(index));
const checkedItem = { users, sum_all: 40, _val: 40, text_status: 'checked this option', item_title: 'Lunch' };

for (const [scene, props] of [
  ['searchprofile', undefined],
  ['housemembers', { house_id }],
  ['checkedlistuser', checkedItem],
] as const)
  test(`fast typing finds a person among thousands: ${scene}`, async ({ page }) => {
    const errors: string[] = [];
    page.on('pageerror', ({ message }) => errors.push(message));
    await setValue('users_company/demo', Object.fromEntries(people));
    await signedIn(page, { scene, props });
    const field = page.getByRole('textbox').last();
    await field.fill('hannah');
    await page.getByText('Hannah Brannigan').first().waitFor();
    const tools = await page.context().newCDPSession(page);
    await tools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    // The pause varies, so that letters come before, during and after a render of the list.
    let pause = 50;
    const press = async (key: string) => {
      await page.keyboard.press(key);
      await page.waitForTimeout(pause);
      pause = pause < 160 ? pause + 11 : 50;
    };
    for (const word of ['marlon b', 'johanna', 'mark o', 'hannah l', 'marta 1', 'ploy w']) {
      await field.fill('');
      for (const letter of word) await press(letter === ' ' ? 'Space' : letter);
      for (const _ of word) await press('Backspace');
      expect(errors).toEqual([]);
    }
    await field.fill('anna lindqvist 0');
    await expect(page.getByText('Anna Lindqvist 0', { exact: true })).toBeVisible();
  });
