import { countOf, isCompleted, describe as textOf, trackIndex, unseenOf } from './achievements';

const done = { type: 'Health', count1: 5, count1_total: 5 };

test.each([
  [done, true],
  [{ ...done, count1: 6 }, false],
  [{ type: 'Health' }, false],
  [{ ...done, count2: 1 }, false],
  [{ ...done, count2: 1, count2_total: 2 }, false],
  [{ ...done, count2: 2, count2_total: 2 }, true],
])('%j is completed: %s', (progress, completed) => expect(isCompleted(progress)).toBe(completed));

test('seen badges and those of other tracks are not celebrated again', () => {
  const progress = {
    new: done,
    seen: { ...done, show: true },
    old: { ...done, show: false },
    other: { ...done, type: 'Leadership' },
    open: { ...done, count1: 4 },
  };
  const achievements = { progress, endorsed: {} };
  expect(unseenOf(achievements, 'Health').map(({ key }) => key)).toEqual(['new']);
  expect([countOf(achievements), countOf(achievements, 'Health'), countOf(undefined)]).toEqual([4, 3, 0]);
});

test('badge texts contain the person’s progress', () => {
  expect(textOf('{count} of 5 walks, {count1} runs', { count1: 3 })).toBe('3 of 5 walks, 0 runs');
  expect(textOf(undefined)).toBe('');
  expect(['Health', 'Knowledge', 'x', undefined].map(trackIndex)).toEqual([4, 0, 0, 0]);
});
