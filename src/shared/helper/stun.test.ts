import { models } from '#/app/models';
import { readConfig } from '#/app/models/config';
import { writeRunner } from '#/shared/running/writes';
import { ActBooster, CalStun } from '.';

jest.mock('#/shared/running/writes');

const [stun, shield, speed, rocket] = [
  'hZdTacZP6HgjLqWj658E',
  'netFWTN0O8f0kmaGaYqg',
  '1yP2yroWDMmWCCtpu6xu',
  'lBE5P8Jchxjo99kYd1Io',
];
const day = (booster_key?: string, act_boost_key = stun) => ({
  data: { date: '2026-05-01', act_boost_key, act_boost_date: '2026-05-01 08:00:00', booster_key },
  user: { email: 'a@x.com', company: 'x' },
  activityListTime: {
    '2026-05-01': {
      '2026-05-01 07:59:59': 10,
      '2026-05-01 08:00:00': 100,
      '2026-05-01 12:00:00': 200,
      '2026-05-01 12:00:01': 40,
    },
  },
  distance: 350,
  distance_all: [],
  yearmonth: '2026-05',
  update_date: '2026-05-01 13:00:00',
  today: '2026-05-01',
  returnData: {},
});
const filed = { distance_main: 350, email: 'a@x.com', date: '2026-05-01' };

beforeEach(() => jest.mocked(writeRunner).mockReset().mockResolvedValue(undefined));

test.each([
  ['no booster', undefined, { distance: 50, act_boost_distance: -300, booster_distance: 0 }],
  ['NeedForSpeed', speed, { distance: 100, act_boost_distance: -600, booster_distance: 50 }],
  ['Rocket', rocket, { distance: 150, act_boost_distance: -900, booster_distance: 100 }],
  ['Shield', shield, { distance: 350, act_boost_distance: 0 }],
])('a Stun takes four hours from a runner with %s', (_, booster, left) => {
  expect(CalStun(day(booster))).toEqual({
    returnData: { 'a@x.com-2026-05-01': expect.objectContaining({ ...filed, ...left }) },
  });
});

test("today's distance shows at once, any other day's does not", () => {
  models.write(() => models.create('running_track', { type: 'today', email: 'a@x.com', select: 1, distance: 350 }));
  CalStun({ ...day(rocket), today: '2026-05-02' });
  expect(models.find('running_track')).toMatchObject([{ distance: 350 }]);
  CalStun(day(rocket));
  expect(models.find('running_track')).toMatchObject([{ distance: 150 }]);
  expect(readConfig('distanceToday')).toMatchObject({ distance: 150, distance_want: 100 });
  expect(writeRunner).toHaveBeenCalledTimes(1);
});

test('other boosters, and avatars without one, do not stun', () => {
  expect(CalStun(day(undefined, shield))).toBeUndefined();
  expect(['14E7ik421rg4bTU3WxTB', stun.toLowerCase(), '', undefined].map(ActBooster)).toEqual(['', '', '', '']);
});
