import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { store, types } from '#/app/store';
import { input4digitsAction } from './actions';
import { InputPin } from './InputPin';

jest.mock('./actions', () => ({ input4digitsAction: jest.fn() }));

const show = () =>
  render(
    <Provider store={store}>
      <InputPin keyFirebase="k" emailFirebase="ann@x.com" />
    </Provider>,
  );
const type = (box: number, text: string) => {
  fireEvent.changeText(screen.getByLabelText(`Digit ${box}`), text);
  // `Input` shows the typed text until a timer ends, and then its `value`.
  act(() => jest.runOnlyPendingTimers());
};
const shown = () => [1, 2, 3, 4].map((box) => screen.getByLabelText(`Digit ${box}`).props.value).join('');

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('one code is checked at a time, and digits typed during the check are ignored', () => {
  jest.mocked(input4digitsAction).mockReturnValue(async (dispatch) => void dispatch({ type: types.LOGIN_USER }));
  show();
  type(1, '1');
  // The second digit arrives before the second box has the focus.
  type(1, '12');
  type(3, '3');
  type(4, '4');
  type(4, '5');
  fireEvent(screen.getByLabelText('Digit 1'), 'focus');
  expect(jest.mocked(input4digitsAction).mock.calls).toEqual([
    [{ code4digit: '1234', keyFirebase: 'k', emailFirebase: 'ann@x.com' }],
  ]);
  expect(shown()).toBe('1234');

  act(() => void store.dispatch({ type: types.LOGIN_USER_FAIL }));
  expect(shown()).toBe('');
});

test('late focus events keep the typed digits, but a tap or the backspace key clears them', () => {
  const focus = (box: number) => fireEvent(screen.getByLabelText(`Digit ${box}`), 'focus');
  show();
  type(1, '1');
  type(2, '2');
  type(3, '3');
  for (const late of [1, 2, 3, 4]) focus(late);
  expect(shown()).toBe('123');
  fireEvent(screen.getByLabelText('Digit 4'), 'keyPress', { nativeEvent: { key: 'Backspace' } });
  focus(3);
  expect(shown()).toBe('12');
  focus(2);
  expect(shown()).toBe('1');
});

test('characters other than digits are ignored', () => {
  show();
  type(1, '1');
  type(2, ' ');
  type(2, 'x');
  expect(shown()).toBe('1');
});
