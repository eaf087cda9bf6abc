import { engagementOf } from './levels';

const activities = (checkin: number, recognition: number) => ({
  checkin: { reached: checkin, steps: [6, 12, 17] },
  recognition: { reached: recognition, steps: [2, 4, 6] },
});

test.each([
  ['nothing done', 0, 0, { star: 0, progress: 0, checkin_next_level: 6, recognition_next_level: 2 }],
  ['one recognition', 0, 1, { star: 0, recognition_next_level: 1, recognition_color: 'yellow' }],
  ['enough recognitions', 3, 2, { star: 0, progress: 15, recognition_color: 'green', checkin_next_level: 3 }],
  ['reaching all targets reaches the level', 6, 2, { star: 1, progress: 30, fixed_mark: 60, checkin_next_level: 6 }],
  [
    'the activity with the lowest level decides',
    20,
    3,
    { star: 1, progress: 45, checkin_color: 'green', recognition_next_level: 1 },
  ],
  ['no targets after the top level', 17, 9, { star: 3, progress: 100, fixed_mark: 100, checkin_next_level: 0 }],
])('level: %s', (_, checkin, recognition, expected) => {
  expect(engagementOf(activities(checkin, recognition))).toMatchObject(expected);
});
