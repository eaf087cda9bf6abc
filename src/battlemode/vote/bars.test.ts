import { barLength, type Totals } from './bars';

const race = { width: 400, part: 0.5 };

test.each<[string, Totals, Totals, Totals]>([
  ['the houses are as far as the week, the leader further', { a: 10, b: 20, c: 15 }, {}, { a: 190, b: 210, c: 200 }],
  ['equal scores are at the same position', { a: 7, b: 7, c: 7 }, {}, { a: 190, b: 190, c: 190 }],
  ['each later vote moves one of them', { a: 7, b: 7, c: 7 }, { a: 8 }, { a: 194, b: 190, c: 190 }],
  ['or by its share of the differences', { a: 10, b: 20, c: 15 }, { a: 15 }, { a: 200, b: 210, c: 200 }],
  ['no votes yet', { a: 0, b: 0, c: 0 }, { b: 5 }, { a: 0, b: 20, c: 0 }],
  ['one house has no votes', { a: 0, b: 20, c: 10 }, {}, { a: 0, b: 210, c: 200 }],
  ['no bar leaves the track', { a: 9, b: 10, c: 10 }, { a: 29, b: 0 }, { a: 400, b: 10, c: 210 }],
])('%s', (_, first, later, lengths) => {
  for (const [house, length] of Object.entries(lengths))
    expect(barLength(house, { ...race, first, now: { ...first, ...later } })).toBeCloseTo(length, 5);
});
