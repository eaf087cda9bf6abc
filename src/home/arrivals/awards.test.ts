import { pagesOf } from './awards';
import { getDataCheckIn } from './checkIns';

const names = { en: 'Kindness', th: 'ความมีน้ำใจ' };

test.each([
  ['coins', { type: 'coin', point: 3 }, ['quiz5c1']],
  ['coins from a power-up', { type: 'powerup', type2: 'coin', point: '3' }, ['quiz5c1']],
  ['a gem', { type: 'gem', point: 1 }, ['quiz5']],
  ['a gift', { type: 'gift' }, ['giftcongrate']],
  ['coins without an amount', { type: 'coin' }, []],
  ['a welcome card, which gives nothing', { type: 'welcome', point: 5 }, []],
  [
    'medals',
    { type: 'coin', point: 20, medals: { Kindness: names, Strength: names } },
    ['leadershipcongrate', 'leadershipcongrate'],
  ],
  ['a medal in the older format', { type: 'coin', point: 10, medal: 'Kindness' }, ['leadershipcongrate']],
])('%s', (_, card, scenes) => {
  expect(pagesOf(card, 'en').map(({ scene }) => scene)).toEqual(scenes);
});

test('a medal is named in the user’s language, or else in any language that it has', () => {
  const nameOf = (medal: object, language: string) => pagesOf({ medals: { Kindness: medal } }, language)[0]?.props;
  expect(nameOf(names, 'th')).toMatchObject({ medalname: 'ความมีน้ำใจ', medalimage: 'Kindness', check_type: 'mobile' });
  expect(nameOf(names, 'ms')).toMatchObject({ medalname: 'Kindness' });
  expect(nameOf({ th: 'ความมีน้ำใจ', image: 'https://x.com/1.png' }, 'ms')).toMatchObject({
    medalname: 'ความมีน้ำใจ',
    medalimage: 'https://x.com/1.png',
    check_type: 'powerup',
  });
  expect(nameOf({ image: 'a.png' }, 'en')).toMatchObject({ medalname: 'Kindness' });
});

test('two friends are named, and all other colleagues are counted', () => {
  const at = (email: string, time: string) => ({ email, date: `2026-03-04 ${time}` });
  const people = ['me', 'f1', 'f2', 'f3', 'o1', 'o2'].map((email, hour) => at(email, `0${hour + 4}:00:00`));
  const checkIns = Object.fromEntries(people.map((one, key) => [key, one]));
  const checkInsAfter = (after?: string) => getDataCheckIn(checkIns, 'me', ['f1', 'f2', 'f3'], after, () => 0);
  expect(checkInsAfter()).toEqual({ friends: [{ email: 'f1' }, { email: 'f2' }], othersLength: 3 });
  expect(checkInsAfter('060000')).toEqual({ friends: [{ email: 'f3' }], othersLength: 2 });
  expect(getDataCheckIn(null, 'me', [])).toEqual({ friends: [], othersLength: 0 });
});
