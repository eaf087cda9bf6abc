import { chipsOf, levelsOf, onFilterSelected, rankNumber } from './culture';

const recognition = {
  all: { count_hashtag: 12, orderGiven: '3rd', given: 5, alignmentGiven: 8.2, count_given_all: 10 },
  iCare: { count_hashtag: 4, orderGiven: '1st', given: 4, count_given_all: 2 },
};

test('a value is found by its own name, not by the label of its chip', () => {
  const [all, value] = chipsOf(recognition);
  expect([all?.label, value]).toEqual(['#All', { key: 'iCare', label: 'ICare', count: 4 }]);
  expect(levelsOf(recognition.iCare, value?.key)).toMatchObject([
    { rank: '1st', value: 4, rank_all: 2 },
    { rank: '-', value: 4 },
    { rank: '-', value: 0 },
  ]);
  expect(levelsOf(recognition.all)[1]).toMatchObject({ rank: '-', value: 0, alignment: 0 });
  expect(levelsOf(undefined)).toHaveLength(3);
});

test('tapping the selected chip selects "all", which can’t be deselected', () => {
  expect([
    onFilterSelected('all', 'iCare'),
    onFilterSelected('iCare', 'iCare'),
    onFilterSelected('all', 'all'),
  ]).toEqual(['iCare', 'all', 'all']);
  expect(['1st', '23rd', '7', '-'].map(rankNumber)).toEqual([1, 23, 7, 0]);
});
