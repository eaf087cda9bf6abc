import { getStreakLabel } from './streak';

test.each([
  [7, 'en', false, '7-day streak! First week complete', 1],
  [14, 'en', false, '14-day streak! Two weeks achieved', 1],
  [14, 'en', true, '14-day streak! Two weeks rebuilt', 1],
  [23, 'en', false, '23 days! Prime and thriving', 2],
  [23, 'th', false, '23 วัน! ไพรม์และเติบโต', 2],
  [100, 'en', false, '100 days! Century milestone', 2],
  [110, 'xx', false, '110 days! Decade strong', 2],
  [150, 'en', false, '150 days! Halfway to century', 2],
  [500, 'en', false, '500 days! Legendary status', 2],
  [0, 'en', false, '', 0],
  [2.5, 'en', false, '', 0],
  [Number.NaN, 'en', false, '', 0],
])('a streak of %s days in "%s" (comeback: %s) reads "%s"', (count, language, comeback, streakLabel, streakJSON) => {
  expect(getStreakLabel(count, language, comeback)).toEqual({ streakLabel, streakJSON });
});

test('a streak between milestones gets one of several texts', () => {
  const labels = new Set(Array.from({ length: 200 }, () => getStreakLabel(15).streakLabel));
  expect(labels.size).toBeGreaterThan(1);
  for (const label of labels) expect(label).toMatch(/^15 days! \S/);
});
