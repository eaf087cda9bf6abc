import { aiman, daniel, emma, helena, ploy } from '../demoEmails';
import type { Cloud, Fields } from '../feature';
import { userOf, userPath } from '../records';
import { TestCompany } from '../testCompany';
import { openEntries, trays } from '../tray';

let company: TestCompany;
let cloud: Cloud;
beforeEach(async () => {
  company = await TestCompany.open();
  cloud = company.cloud;
});

const noah = 'newcomer@demo.test';
const user = (email: string): Fields => userOf(cloud, email) ?? {};
const leave = async (email: string) => {
  cloud.remove(userPath(email));
  await company.settled();
};

test('after a manager has left, the reports get the next manager above, and a mail', async () => {
  await leave(daniel);
  expect([emma, ploy].map((email) => user(email).boss)).toEqual([helena, helena]);
  const mails = company.mails.filter(({ to }) => to === emma);
  expect(mails.map(({ text }) => text)).toEqual([
    expect.stringContaining('Emma Lindley reports to Helena Marsh instead of Daniel Hargrove.'),
  ]);
  await leave(helena);
  expect(user(emma).boss).toBeUndefined();
  expect(company.mails.filter(({ to }) => to === emma)).toHaveLength(2);
});

test('nobody becomes their own manager after one of two who managed each other has left', async () => {
  cloud.set(`${userPath(helena)}/boss`, daniel);
  await leave(daniel);
  expect(user(helena).boss).toBeUndefined();
});

test('requests that name somebody who has left disappear from the trays', async () => {
  const asked = () => trays.flatMap((tray) => openEntries(user(emma), tray).map(([, { email }]) => email));
  expect(asked()).toEqual(expect.arrayContaining([aiman, ploy, noah]));
  expect(user(emma).checkin_recipient.email_initiator).toBe(daniel);
  for (const email of [ploy, noah, daniel]) await leave(email);
  expect(asked()).toEqual([aiman]);
  expect(user(emma).checkin_recipient).toBeUndefined();
});
