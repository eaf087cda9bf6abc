import { companyOf } from './company';

test('an empty record gets the default settings', () => {
  expect(companyOf({})).toMatchObject({
    timezone: 7,
    country: 'TH',
    spark: false,
    house_village: false,
    create_topics: true,
    birthday: true,
    hashtag: [],
    performance_review: { pending: 1, overdue: 2, ai_review_feedback: true },
  });
});

test('without a company, posts can’t be created', () => {
  expect(companyOf(null).create_topics).toBe(false);
});

test('a company’s own settings apply, also 0 and "N"', () => {
  const company = companyOf({
    timezone: '0',
    spark: 'Y',
    huddles: 'N',
    create_topics: 'N',
    birthday: 'N',
    hashtag: {
      b: { name: 'Second', order: 2 },
      a: { name: 'Tenth', order: '10' },
      c: { key: 'own', name: 'First', order: 1 },
    },
    performance_review: { overdue: 3, ai_review_feedback: false },
  });
  expect(company).toMatchObject({ timezone: 0, spark: true, huddles: false, create_topics: false, birthday: false });
  expect(company.hashtag.map(({ key, name }) => [key, name])).toEqual([
    ['own', 'First'],
    ['b', 'Second'],
    ['a', 'Tenth'],
  ]);
  expect(company.performance_review).toEqual({ pending: 1, overdue: 3, ai_review_feedback: false });
});
