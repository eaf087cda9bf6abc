import type { Card } from './card';
import { sentenceOf, translatedSentence } from './sentence';

const names = { send_to_name: 'Anna S', send_anony_name: 'Bo L', user_send: 'Cleo M' };
const medals = {
  creativity: { en: 'Creativity', th: 'ความคิดสร้างสรรค์' },
  kindness: { en: 'Kindness' },
  strength: { en: 'Strength' },
};
const hashtags = [
  { name: 'Together', name_th: 'ร่วมกัน' },
  { name: 'Curious', names: { en: 'Stay curious' } },
];

const card = (fields: object) => ({ id: '1', type: 'coin', reason: 'the plan', point: 3, ...names, ...fields }) as Card;
const textOf = (fields: object, reading = {}) =>
  sentenceOf(card(fields), { language: 'en', ...reading })
    .map(({ text }) => text)
    .join('');

test.each([
  [{ type: 'create townhall topic' }, 'Bo L created a 📝topic the plan'],
  [{ type: 'create townhall poll' }, 'Bo L created a 📊poll the plan'],
  [{ type: 'create townhall checklist' }, 'Bo L created a ✅ group checklist the plan'],
  [{ type: 'running', point: 2 }, 'Bo L got a 🥈 Silver Medal on the running track for the plan'],
  [{ type: 'running', point: 4 }, 'Bo L got a 🥉 Bronze Medal on the running track for the plan'],
  [{ type: 'created a classroom' }, 'Bo L created a 🎓 session called the plan with a signup fee of 3'],
  [{ type: 'success a classroom' }, 'Bo L got +3 coins for successfully leading the the plan 🎓 session'],
  [{ type: 'success a classroom', point: 0 }, 'Bo L successfully led the the plan 🎓 session'],
  [{ type: 'classroom gift' }, 'Bo L got +3 coins for attending the the plan session!'],
  [
    { type: 'gift', reward_name: 'กาแฟ', reward_name_en: 'Coffee' },
    'Anna S has been 🎁gifted the Coffee reward from Cleo M',
  ],
  [
    { type: 'gift', reward_name: 'Coffee', gift_note: true },
    'Anna S has been 🎁gifted the Coffee reward from Cleo M for the plan',
  ],
  [
    { type: 'gift', reward_name: 'Coffee', gift_note: true, reason: ' ' },
    'Anna S has been 🎁gifted the Coffee reward from Cleo M',
  ],
  [{ category: 'food', reward_name: 'Lunch' }, 'Anna S redeemed the Lunch reward with -3 coins'],
  [{ category: 'x', newtype: 'Donation', reward_name: 'A tree' }, 'Anna S has contributed to A tree with -3 coins'],
  [{ type: 'gem', point: 1, hashtags }, 'Anna S got +1 gem from Bo L for the plan'],
  [{ medal: ['Creativity'], hashtags }, 'Anna S got 🏅Creativity(+10) for the plan Together Stay curious'],
  [{ medal: 'Kindness' }, 'Anna S got 🏅Kindness(+10) for the plan'],
  [{ medal: [1, 2, 3], medals }, 'Anna S got 🏅Creativity(+10), 🏅Kindness(+10) and 🏅Strength(+10) for the plan'],
  [{ type: 'powerup', type2: 'coin', point: 1 }, 'Anna S got +1 coin for the plan'],
  [{ type: 'powerup', type2: 'coin' }, 'Anna S got +3 coins for the plan'],
  [{ type: 'powerup', type2: 'medal', point: 10, medal: ['Kindness'] }, 'Anna S got 🏅Kindness(+10) for the plan'],
  [{ type: 'welcome', reason: 'to the team!' }, 'Welcome Anna S to the team!'],
  [{ type: 'birthday', profileimage: [{}] }, 'Anna S is celebrating their birthday 🎂 today. Woohoo! 🎉🎈🥳'],
  [{ type: 'birthday', profileimage: [{}, {}] }, 'Anna S are celebrating their birthday 🎂 today. Woohoo! 🎉🎈🥳'],
  [{ type: 'powerskill', powerskill: 'ps_empathy', point: 40, reason: '10 coins' }, 'Anna S leveled up to 40 Empathy'],
  [{ reason: 'line\r\nline\nline' }, 'Anna S got +3 coins from Bo L for line line line'],
])('%j', (fields, sentence) => {
  expect(textOf(fields)).toBe(sentence);
});

test('medals, rewards and values are named in the reader’s language', () => {
  const thai = { language: 'th' };
  expect(textOf({ medal: ['old'], medals, hashtags }, thai)).toBe(
    'Anna S got 🏅ความคิดสร้างสรรค์(+10) for the plan ร่วมกัน',
  );
  expect(textOf({ medal: ['old'], medals: { kindness: medals.kindness } }, thai)).toContain('🏅old(');
  expect(textOf({ type: 'gift', reward_name: 'กาแฟ', reward_name_en: 'Coffee' }, thai)).toContain('กาแฟ');
});

test('the prize for a level is named if the company has houses', () => {
  const level = { type: 'powerskill', powerskill: 'ps_optimism', point: 40, reason: '10 coins' };
  expect(textOf(level, { village: true })).toBe('Anna S leveled up to 40 Optimism and won 10 coins');
  // Without a connection, there was no prize wheel.
  expect(textOf({ ...level, reason: undefined }, { village: true })).toBe('Anna S leveled up to 40 Optimism');
});

test('a translation repeats the reason without medals', () => {
  const pieces = translatedSentence(card({ medal: ['Kindness'], point: 10 }), 'el plan', { language: 'en' });
  expect(pieces.map(({ text }) => text).join('')).toBe('Anna S got +10 coins from Bo L for el plan');
});
