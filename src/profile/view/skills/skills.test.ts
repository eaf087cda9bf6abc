import { endorsementsOf } from './endorsements';
import { shownOf } from './Marks';

test('the most endorsed skill comes first, in the reader’s language', () => {
  const endorsed = { Planning: 3, Teamwork: 5, Creativity: 3 };
  const names = (own?: Record<string, string>) => endorsementsOf(endorsed, own).map(({ name }) => name);
  expect(names()).toEqual(['Teamwork', 'Creativity', 'Planning']);
  expect(names({ Teamwork: 'การทำงานเป็นทีม' })).toEqual(['การทำงานเป็นทีม', 'Creativity', 'Planning']);
});

test.each([
  [10, 10, 10, 0],
  [11, 10, 9, 2],
  [15, 10, 9, 6],
  [0, 10, 10, 0],
])('%i marks in %i places', (count, places, marks, more) => expect(shownOf(count, places)).toEqual({ marks, more }));
