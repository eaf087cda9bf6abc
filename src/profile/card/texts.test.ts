import { activityText } from './texts';

const me = { email: 'me@x.com', language: 'en' };
const names = { send_to_name: 'Anna S', send_anony_name: 'Bo L', user_send: 'Cleo M' };
const hashtags = [{ name: 'Together', name_th: 'ร่วมกัน' }];
const textsOf = (fields: object, reader = me) => {
  const entry = { reason: 'the plan', reason_en: 'Great', point: 3, date: '2024-04-05 10:00:00', ...names, ...fields };
  const { title, detail, values = '', status } = activityText(entry, reader);
  return [title, detail + values, ...(status === undefined ? [] : [status])];
};

test.each([
  [{ type: 'create townhall topic' }, 'You created a Town Hall Topic', 'A discussion topic titled "the plan"'],
  [
    { type: 'running', point: 2, distance: 800, date: '2024-04-01 00:00:00' },
    'You placed 2nd in Mar',
    'In March 2024, you finished in 2nd place in the Running Track with a total distance of 0.8 km.',
  ],
  [
    { type: 'attended a session', point: 1 },
    'You attended a session',
    'A session called "the plan" on April 05, 2024 with a fee of 1 coin',
  ],
  [
    { type: 'classroom gift' },
    'You were gifted +3 coins',
    'for attending a session called "the plan" on April 05, 2024',
  ],
  [{ type: 'gift', reward_name: 'Coffee' }, 'Anna S got a gift', 'Coffee from Cleo M'],
  [{ type: 'coin', category: 'food', reward_name: 'Lunch' }, 'Anna S redeemed a reward', 'Lunch reward with -3 coins'],
  [{ type: 'gem', hashtags }, 'Anna S got +3 gem', 'from Bo L for the plan Together'],
  [{ type: 'coin', medal: ['Kindness'] }, 'Anna S got a Kindness medal', 'for the plan'],
  [{ type: 'coin', medal: ['Kindness', 'Strength'] }, 'Anna S got +3 coins', 'from Bo L for the plan'],
  [{ type: 'powerup', type2: 'coin' }, 'Anna S got +3 coins', 'for the plan'],
  [{ type: 'powerup', type2: 'medal', medals: { a: { en: 'Grit' } } }, 'Anna S got a Grit medal', 'for the plan'],
  [{ type: 'powerup', type2: 'coin', medal: [] }, 'Anna S got +3 coins', 'for the plan'],
  [{ type: 'coin', send_anony_name: null }, 'Anna S got +3 coins', 'from  for the plan'],
  [
    { type: 'attended a session', point: undefined },
    'You attended a session',
    expect.stringMatching('a fee of 0 coins'),
  ],
  [{ type: 'gave peer feedback' }, 'Anna S got Peer Feedback', 'from you with a Great Rating'],
  [{ type: 'spark noti', category_name: 'Focus', reasons: { ms: 'x' } }, 'Focus', 'Great'],
])('%j', (fields, title, detail) => {
  expect(textsOf(fields)).toEqual([title, detail]);
});

test('the employee and the manager each read the result of a request, in English and Thai', () => {
  const request = { approval_reward: 'Y', reward_name: 'Coffee', note: ' ', status_approve: 'D', type: 'coin' };
  expect(textsOf({ ...request, send_to_email: me.email })).toEqual([
    'You sent a request',
    'to redeem the Coffee reward',
    'This request was declined',
  ]);
  expect(textsOf({ ...request, note: 'Thanks' }, { ...me, language: 'th' })).toEqual([
    'Anna S ได้ส่งคำขอ',
    'ใช้งานของรางวัล Coffee โดยมีโน้ตเพิ่มเติม: Thanks',
    'คุณได้ปฏิเสธคำขอนี้',
  ]);
});
