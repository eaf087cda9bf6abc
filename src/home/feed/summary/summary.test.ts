import {
  calculateCoreValueScore,
  climateOf,
  figuresOf,
  type Summary,
  withRecognition,
  withTrendsAndScores,
} from './summary';

const summary: Summary = {
  status: true,
  participation_rate30: { total: 3, active: 12, rate: 25 },
  recognition30: { total: 3, hashtag: 1, value_aligned: 33.3 },
  users: { given: 0, received: 0, ratio: '0*' },
  hashtags: [{ name: 'Courage', count: 6 }, { name: 'Teamwork' }],
};

test('the score of a company value is its number of recognitions in relation to the company’s size', () => {
  expect(calculateCoreValueScore(12, 10, 6, 4)).toBe(8);
  expect(calculateCoreValueScore(30, 10, 6, 4)).toBe(10);
  expect(calculateCoreValueScore(0, 10, 6, 4)).toBe(0);
  expect(() => calculateCoreValueScore(0, 0, 6, 4)).toThrow('must be greater than zero');
});

test('arrows mark the figures that have risen since the last visit', () => {
  const arrows = (last?: Summary) => {
    const { up_participation_rate30, up_value_aligned, up_user_ratio } = withTrendsAndScores(summary, last, 2);
    return [up_participation_rate30, up_value_aligned, up_user_ratio];
  };
  expect(arrows()).toEqual([true, true, true]);
  expect(arrows(summary)).toEqual([false, false, false]);
  const lower = { ...summary, participation_rate30: { rate: 20 }, recognition30: { value_aligned: '9' } };
  expect(arrows(lower)).toEqual([true, true, false]);
  expect(withTrendsAndScores(summary, undefined, 2).hashtags?.map(({ score }) => score)).toEqual([1.7, 0]);
});

test('a new recognition is counted at once', () => {
  const first = withRecognition(summary, { hashtag: true });
  expect(figuresOf(first)).toEqual({ recognizing: '33.3%', aligned: '50%', ratio: '1*', given: 1, received: 0 });
  expect(first).toMatchObject({ up_participation_rate30: true, up_value_aligned: true, up_user_ratio: true });

  const next = withRecognition({ ...first, users: { given: 1, received: 4, ratio: '0.3' } }, { hashtag: false });
  expect(figuresOf(next)).toEqual({ recognizing: '33.3%', aligned: '40%', ratio: '0.5', given: 2, received: 4 });
});

test('missing figures are shown as 0', () => {
  expect(figuresOf({ status: true })).toMatchObject({ recognizing: '0%', aligned: '0%', ratio: '0' });
});

test.each([
  ['recognizing', 'sunny', [70.5]],
  ['recognizing', 'partlyCloudy', [70, 50]],
  ['recognizing', 'rainy', [49.9, 30]],
  ['recognizing', 'stormy', [29, 0]],
  ['aligned', 'sunny', [81]],
  ['aligned', 'partlyCloudy', [80, 60]],
  ['aligned', 'rainy', [40]],
  ['aligned', 'stormy', [39]],
  ['ratio', 'sunny', [1.6]],
  ['ratio', 'partlyCloudy', [1.5, 0.8]],
  ['ratio', 'rainy', [0.5]],
  ['ratio', 'stormy', [0.4]],
] as const)('%s is %s at %j', (figure, climate, values) => {
  for (const value of values) expect(climateOf(figure, value)).toBe(climate);
});
