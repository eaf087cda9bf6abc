import { existsSync } from 'node:fs';
import { checkInId } from '#/shared/questions/checkIn';
import { mondayOf } from '#/shared/time';
import { hasPassed, weekdays } from './days';
import { type Answered, countEssentials, getDataOfDay, ringName } from './essentials';
import { durationOf, getTextReflection, introspectionOf, progressOf, subtitleOf } from './texts';

const date = '2030-05-01';
const mood = (answer?: number): Answered => ({ date, quest_id: checkInId, answer, updated: `${date} 09:05:00` });
const skill = (answer: string, status = 'close'): Answered => ({
  date,
  quest_id: 'q',
  power_tag: 'ps_optimism',
  answer,
  status,
  effort: 71.6,
  power_skill_rating: 4,
});
const day = (questions: Answered[], more: Partial<Parameters<typeof getDataOfDay>[0]> = {}) =>
  getDataOfDay({ questions, isHoliday: false, isConnected: false, ...more });

test.each([
  ['a good mood', day([mood(1)]), 'g_0_null_null', 1, 3],
  ['the worst mood and a trained skill', day([mood(4), skill('…')]), 'r_o_null_null', 2, 4],
  ['a mood and a skipped skill', day([skill(''), mood(2)]), 'y_skip_null_null', 1, 4],
  ['a skill that is still open', day([mood(0), skill('', 'open')]), 'g_0_null_null', 1, 4],
  ['no questions', day([]), 'skip_0_null_null', 0, 3],
  ['an unanswered check-in', day([mood()]), 'skip_0_null_null', 0, 3],
  ['a skip alone', day([skill('')]), 'skip_skip_null_null', 0, 4],
  ['a trained skill without a check-in', day([skill('…')]), undefined, 1, 4],
  ['a holiday with an answer', day([mood(2)], { isHoliday: true }), '0_0_null_null', 1, 3],
  ['a holiday with a skill', day([skill('')], { isHoliday: true }), undefined, 1, 4],
])('%s', (_, it, ring, essentials, all_essentials) => {
  expect(ringName(it)).toBe(ring);
  expect(countEssentials(it)).toEqual({ essentials, all_essentials });
  const isDrawn = existsSync(`src/images/spark/ring/ring_${ring}.png`);
  expect(isDrawn).toBe(ring !== undefined);
});

test.each([
  [{ steps: 4999, sleep: 419 }, '0_0'],
  [{ steps: 5000, sleep: 420 }, '1_1'],
  [undefined, '0_0'],
])('steps and sleep of %j', (health, end) => {
  expect(ringName(day([mood(0)], { health, isConnected: true }))).toBe(`g_0_${end}`);
});

test('the texts about a day', () => {
  const holiday = day([mood(2)], { isHoliday: true });
  expect([getTextReflection(holiday)[0], subtitleOf(holiday)[0]]).toEqual([
    'Just Okay',
    'This day was a day off (holiday), we hope you caught a break!',
  ]);
  const good = day([mood(0), skill('…')]);
  expect(subtitleOf(good)[0]).toBe('You successfully checked in and made progress in developing your optimism.');
  expect(introspectionOf(good)).toEqual([
    'How you felt that day when responded at 9:05 AM',
    'ความรู้สึกของคุณตอนตอบคำถามในวันนั้นเมื่อเวลา 9:05',
  ]);
  expect(progressOf(good)).toBe('+72 points with a 4 star rating');
  // A holiday without an answer has no time of answering.
  expect(introspectionOf(day([], { isHoliday: true }))[0]).toBe('How you felt that day through self-reflection.');
  expect([430, 420, 0].map(durationOf)).toEqual(['7h 10min', '7h', '0h']);
});

test.each([
  ['2030-05-01', 3],
  ['2030-04-29', 1],
  ['2030-05-03', 5],
  ['2030-05-04', 0],
  ['2030-05-05', 0],
])('on %s, %i days of the week have passed', (today, count) => {
  expect(weekdays.filter((weekday) => hasPassed(weekday, today))).toEqual(weekdays.slice(0, count));
  expect(mondayOf(new Date(`${today}T12:00`))).toBe('2030-04-29');
});
