import * as documents from '#/shared/records/documents';
import { held } from '#/shared/records/testDocuments';
import { deviceDay } from '#/shared/time';
import { keyOf } from './boosters';
import { dayPath, runnerPath, stagesPath, stockPath } from './records';
import { sendBoost } from './sendBoost';
import { requestStandings } from './writes';

jest.mock('#/shared/records/documents', () => jest.requireActual('#/shared/records/testDocuments'));
jest.mock('./writes');

const rocket = keyOf('Rocket');
const today = deviceDay();
const use = (booster = rocket, target?: string) => sendBoost({ email: 'ann', avatar: booster, target });

beforeEach(() => {
  held.clear();
  for (const [email, house] of Object.entries({ ann: 'one', cat: 'two' })) {
    held.set(runnerPath(email), { email, company: 'x', house, name: `${email} Tester` });
    held.set(dayPath(email, today), { email, company: 'x', date: today, distance: 2000, distance_main: 2000 });
  }
  for (const key of [rocket, keyOf('Stun')]) held.set(`${stagesPath}/${key}`, { type: 'avatar', booster_qty: 3 });
});

test('two taps or two phones use one booster, which is gone from what is left now', async () => {
  held.set(stockPath('ann', rocket), { booster_qty: 5 });
  expect([await use(), await use()]).toEqual([undefined, 'used']);
  expect(held.get(stockPath('ann', rocket))).toMatchObject({ booster_qty: 4 });
  expect(held.get(dayPath('ann', today))).toMatchObject({ distance: 6000 });
});

test('both runners are counted anew, and who is out of reach costs nothing', async () => {
  expect(await use(keyOf('Stun'), 'ann')).toBe('target');
  expect(held.has(stockPath('ann', keyOf('Stun')))).toBe(false);
  expect(await use(keyOf('Stun'), 'cat')).toBeUndefined();
  expect(held.get(stockPath('ann', keyOf('Stun')))).toMatchObject({ booster_qty: 2 });
  expect(
    jest
      .mocked(requestStandings)
      .mock.calls.slice(-2)
      .map(([email]) => email),
  ).toEqual(['ann', 'cat']);
});

test('a booster whose answer is lost counts as used', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { inTransaction } = documents;
  jest.spyOn(documents, 'inTransaction').mockImplementationOnce(async (work) => {
    await inTransaction(work);
    throw new Error('disconnect');
  });
  expect(await use()).toBeUndefined();
  expect(held.get(stockPath('ann', rocket))).toMatchObject({ booster_qty: 2 });
  expect(requestStandings).toHaveBeenLastCalledWith('ann', 'x', [today]);
});
