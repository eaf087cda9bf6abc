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

/** A value of another type where a text is expected, as a back end or an earlier app version may have stored it. */
const odd = (value: unknown) => value as string;

const row = (team: unknown) => userRow({ email: 'ann@x.com', company: odd(7) }, odd(team));

test.each<[what: string, found: () => unknown, expected: unknown]>([
  ['a number as an e-mail address', () => emailKey(odd(7)), '7'],
  ['no e-mail address', () => emailKey(odd(null)), null],
  ['a number as a last name', () => ShowName('Ann', odd(51)), 'Ann 5'],
  ['a map as a first name', () => ShowName(odd({ en: 'Ann' }), 'Lee'), ' L'],
  ['a number as a category', () => categoryOf(odd(3)), undefined],
  ['a number as a language', () => needsTranslation(odd(3), 'en'), true],
  ['numbers as team and company', () => row(7), expect.objectContaining({ team: '7', company: '7' })],
  ['a map as a team', () => row({ en: 'Sales' }), expect.objectContaining({ team: null })],
])('%s does not crash the app', (_, found, expected) => expect(found()).toEqual(expected));

test('Text skips children that are neither texts nor numbers', () => {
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
