import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { store } from '#/app/store';
import { LinkedText } from '#/shared/common/LinkedText';
import { Text } from '#/shared/common/Text';
import { ShowName } from '#/shared/language';
import { categoryOf } from '#/shared/questions/categories';
import { userRow } from '#/shared/user/userRow';
import { needsTranslation } from '#/shared/writing/translate';
import { emailKey } from './user';

/** A value that a back end or an earlier version of the app has stored in a place for texts. */
const odd = (value: unknown) => value as string;

const row = (team: unknown) => userRow({ email: 'ann@x.com', company: odd(7) }, odd(team));

test.each<[what: string, found: () => unknown, expected: unknown]>([
  ['a number as an address', () => emailKey(odd(7)), '7'],
  ['no address', () => emailKey(odd(null)), null],
  ['a number as a last name', () => ShowName('Ann', odd(51)), 'Ann 5'],
  ['a map as a first name', () => ShowName(odd({ en: 'Ann' }), 'Lee'), ' L'],
  ['a number as a category', () => categoryOf(odd(3)), undefined],
  ['a number as a language', () => needsTranslation(odd(3), 'en'), true],
  ['numbers as team and company', () => row(7), expect.objectContaining({ team: '7', company: '7' })],
  ['a map as a team', () => row({ en: 'Sales' }), expect.objectContaining({ team: null })],
])('%s closes nothing', (_, found, expected) => expect(found()).toEqual(expected));

test('a text leaves out what is none', () => {
  render(
    <Provider store={store}>
      <Text>{odd({ en: 'by language' })}</Text>
      <Text>
        {odd({ en: 'Price' })}: {5}
      </Text>
      <LinkedText>{odd(120)}</LinkedText>
      <LinkedText>{odd(null)}</LinkedText>
    </Provider>,
  );
  expect(screen.getByText(': 5')).toBeOnTheScreen();
  expect(screen.getByText('120')).toBeOnTheScreen();
});
