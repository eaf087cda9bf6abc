import { userRow } from './userRow';

const least = { email: 'ann@x.com', company: 'x' };

test('a record needs only an e-mail address and a company', () => {
  expect(userRow(least, null)).toMatchObject({
    firstname: '',
    lastname: '',
    language: 'en',
    get_question: 'Y',
    coin: 0,
    gem: 0,
    team: null,
    team_id: null,
    house_id: '',
    workdate: '',
    timezone: 7,
    country: 'TH',
    sound: true,
    animate: true,
    isManager: false,
  });
  expect(() => userRow({ email: 'ann@x.com' }, null)).toThrow('lacks');
  expect(() => userRow({ company: 'x' }, null)).toThrow('lacks');
});

test.each([
  ['numbers stored as text', { coin: '15', gem: 'many', avatar: 2.5 }, { coin: 15, gem: 0, avatar: 2 }],
  ['a time zone of 0', { timezone: 0 }, { timezone: 0, country: 'US' }],
  ['the company’s time zone', {}, { timezone: -5, country: 'US' }],
  ['the last known language', {}, { language: 'th' }],
  ['a manager by any value of the power-up', { powerup: { onegem: 0 } }, { isManager: true }],
  [
    'engagement',
    { engagement: { past30days: { progress: 62.5 } } },
    { engagement_percent: 62.5, engagement_color: '' },
  ],
  ['switches turned off', { sound: false, animate: false, q1: true }, { sound: false, animate: false, q1: true }],
])('%s', (_, record, row) => {
  expect(userRow({ ...least, ...record }, 'Team', { timezone: -5, country: 'US', language: 'th' })).toMatchObject(row);
});
