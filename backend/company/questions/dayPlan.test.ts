import { shiftDay } from '../calendar';
import { bank } from '../questionBank';
import { questionsOf } from './dayPlan';

const days = Array.from({ length: 44 }, (_, day) => questionsOf(shiftDay('2026-03-04', day)));

test('a day has three kinds of question from three categories', () => {
  for (const day of days) expect(new Set(day.map(({ category }) => category.name)).size).toBe(3);
});

test('all questions are used, and none twice within 22 days', () => {
  expect(new Set(days.flat().map(({ id }) => id)).size).toBe([...bank.values()].filter(({ daily }) => daily).length);
  for (const start of [0, 22]) {
    const asked = days.slice(start, start + 22).flatMap((day) => day.map(({ id }) => id));
    expect(new Set(asked).size).toBe(asked.length);
  }
});

test('all follow-ups exist, and no answer contains a comma, which separates stored answers', () => {
  for (const { question } of bank.values()) {
    for (const id of [question.low, question.high]) expect(id === undefined || bank.has(id)).toBe(true);
    const answers = 'answers' in question ? question.answers.flat() : [];
    expect(answers.filter((answer) => answer.includes(','))).toEqual([]);
  }
});
