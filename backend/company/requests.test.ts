import type { Cloud, Feature } from './feature';
import { requests } from './requests';
import { TestCompany } from './testCompany';

let company: TestCompany;
let cloud: Cloud;
beforeEach(async () => {
  company = await TestCompany.open();
  cloud = company.cloud;
});

const newcomer = (field: string) => cloud.get(`users/newcomer@demo||test/${field}`);

async function ask(...requests: object[]) {
  for (const request of requests) cloud.push('users_update3', { email: 'newcomer@demo.test', ...request });
  await company.settled();
}

test('a passed welcome page is paid once, also when the request comes again', async () => {
  await ask({ type: 'q1', coin: true }, { type: 'q1', coin: true }, { type: 'q6', coin: true });
  await ask({ type: 'q6', coin: true });
  expect(newcomer('coin')).toBe(2);
  expect(newcomer('q1')).toBe(true);
  expect(cloud.get('users_update3')).toBeNull();
});

test('the start date ends the welcome and is paid once', async () => {
  await ask({ type: 'q2', date: '7', month: '03', year: 2024 }, { type: 'q2', date: '08', month: '03', year: '2024' });
  expect(cloud.get('users/newcomer@demo||test')).toMatchObject({
    workdate: '2024-03-08',
    existing: 'Y',
    q2: true,
    coin: 1,
  });
});

test.each([
  [{ type: 'language', value: 'th' }, 'language', 'th'],
  [{ type: 'sound', value: false }, 'sound', false],
  [{ type: 'village', value: 'N' }, 'notification/village', 'N'],
  [{ type: 'house', house: 'h', birthday: '03-7' }, 'birthday', '03-7'],
  [{ version: '2.9.0', platform: 'ios' }, 'version', '2.9.0'],
])('%j', async (request, field, value) => {
  await ask(request);
  expect(newcomer(field)).toBe(value);
});

test('a shown notice disappears, so that the next one is noticed', async () => {
  cloud.set('users/newcomer@demo||test/super_feedback', 1);
  await ask({ type: 'super_feedback' });
  expect(newcomer('super_feedback')).toBeNull();
});

test('the shared record of a user answers the same request again, and colleagues find the new picture', async () => {
  const record = 'users_update2/newcomer@demo||test';
  for (const unread of [3, 4]) {
    cloud.set('users/newcomer@demo||test/badge_count', unread);
    cloud.update(record, { update: 'badge_count', badge_count: 0 });
    await company.settled();
    expect(newcomer('badge_count')).toBe(0);
  }
  cloud.update(record, { update: 'updateImage', profilepic: 'http://new.png' });
  await company.settled();
  expect(cloud.get('users_company/demo/newcomer@demo||test')).toMatchObject({
    profilepic_small: 'http://new.png',
    feedback: 0,
  });
  expect(cloud.get(record)).toEqual({ badge_count: 0, profilepic: 'http://new.png' });
});

test('two features that answer the same request are named at the start', () => {
  const village: Feature = { name: 'village', queued: { house: () => ({}) }, latest: { badge: () => ({}) } };
  const profile: Feature = { name: 'profile', queued: { badge: () => ({}), house: () => ({}) } };
  expect(() => requests([village, profile])).toThrow(/village and profile .*"house"/);
  expect(() => requests([village])).not.toThrow();
});
