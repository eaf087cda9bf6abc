import { barLength, type Totals } from './bars';

const race = { width: 400, part: 0.5 };

test.each<[string, Totals, Totals, Totals]>([
  ['the houses stand where the week is, the leader further', { a: 10, b: 20, c: 15 }, {}, { a: 190, b: 210, c: 200 }],
  ['equal ones stand together', { a: 7, b: 7, c: 7 }, {}, { a: 190, b: 190, c: 190 }],
  ['each later vote moves one of them', { a: 7, b: 7, c: 7 }, { a: 8 }, { a: 194, b: 190, c: 190 }],
  ['or by what it counts among the others', { a: 10, b: 20, c: 15 }, { a: 15 }, { a: 200, b: 210, c: 200 }],
  ['nobody has voted', { a: 0, b: 0, c: 0 }, { b: 5 }, { a: 0, b: 20, c: 0 }],
  ['one house has no votes', { a: 0, b: 20, c: 10 }, {}, { a: 0, b: 210, c: 200 }],
  ['nobody leaves the track', { a: 9, b: 10, c: 10 }, { a: 29, b: 0 }, { a: 400, b: 10, c: 210 }],
])('%s', (_, first, later, lengths) => {
  for (const [house, length] of Object.entries(lengths))
    expect(barLength(house, { ...race, first, now: { ...first, ...later } })).toBeCloseTo(length, 5);
});
