import { existsSync } from 'node:fs';
import { TestCompany } from '../testCompany';

const emma = 'users/employee@demo||test';

test('there is an image for each combination of hand options', async () => {
  const { cloud } = await TestCompany.open();
  const codes = (part: string) => Object.keys(cloud.get(`avatar/${part}`) ?? {});
  const hands = codes('skin_tone').flatMap((skin) =>
    codes('sleeve').flatMap((sleeve) => codes('gestures').map((gesture) => `${skin}_${sleeve}_${gesture}.png`)),
  );
  expect(hands.length).toBeGreaterThan(1);
  const missing = hands
    .flatMap((hand) => [`lg-round_${hand}`, `sm-rect_${hand}`])
    .filter((file) => !existsSync(`backend/company/pictures/images/avatars/${file}`));
  expect(missing).toEqual([]);
});

test('an option unlocks when its count is reached, with one notice', async () => {
  const company = await TestCompany.open();
  const { cloud } = company;
  cloud.update(emma, { avatarcheckin: null, avatar_checkin_noti: null, streak_count: 9, super_feedback_count: 0 });
  await company.settled();
  const state = async (streak_count: number) => {
    cloud.update(emma, { streak_count });
    await company.settled();
    const { avatarcheckin, avatar_checkin_noti } = cloud.get(emma) ?? {};
    cloud.set(`${emma}/avatar_checkin_noti`, null);
    return [avatarcheckin, avatar_checkin_noti];
  };
  expect(await state(9)).toEqual([undefined, undefined]);
  expect(await state(10)).toEqual([{ gestures: { rockon: true } }, expect.any(String)]);
  expect(await state(11)).toEqual([{ gestures: { rockon: true } }, undefined]);
});
