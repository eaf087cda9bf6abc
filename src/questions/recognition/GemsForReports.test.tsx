import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { signInAs } from '#/app/models/testUser';
import { store } from '#/app/store';
import * as user from '#/shared/records/user';
import { advanceTimers } from '#/shared/testClock';
import { Quiz3C2 } from './GemsForReports';

jest.mock('#/shared/records/realtimeDatabase', () => jest.requireActual('#/shared/records/testDatabase'));
jest.mock('#/shared/people', () => ({
  ...jest.requireActual('#/shared/people'),
  readDirectReports: async () => [{ email: 'ploy@x.com', title: 'Ploy' }],
}));

test('gems are not given if the user presses BACK while their receivers are checked', async () => {
  jest.useFakeTimers();
  signInAs();
  jest.spyOn(user, 'readUser').mockReturnValue(new Promise(() => {}));
  const takeAnswer = jest.fn(() => false);
  const item = { key: 'q', page: 4, points: 1, show: true, introduce: false };
  render(
    <Provider store={store}>
      <Quiz3C2 item={item} takeAnswer={takeAnswer} />
    </Provider>,
  );
  await advanceTimers(1000);
  fireEvent.press(screen.getByText('Ploy'));
  fireEvent.press(screen.getByText('SUBMIT'));
  await advanceTimers(1000);
  fireEvent.changeText(screen.getByLabelText('Reason for Ploy'), 'the launch');
  const submit = () => fireEvent.press(screen.getAllByText('SUBMIT').at(-1)!);
  submit();
  await advanceTimers(1000);
  fireEvent.press(screen.getByText('BACK'));
  await advanceTimers(3000);
  expect(takeAnswer).not.toHaveBeenCalled();
});
