import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { signInAs } from '#/app/models/testUser';
import { store } from '#/app/store';
import { initMyUser } from '#/shared/actions';
import { held as values } from '#/shared/records/testDatabase';
import { held } from '#/shared/records/testDocuments';
import type { ListedSession } from '#/shared/sessions/session';
import { advanceTimers } from '#/shared/testClock';
import { listedSession } from '../records';
import { SignUpButton } from './SignUpButton';

jest.mock('#/shared/records/realtimeDatabase', () => jest.requireActual('#/shared/records/testDatabase'));
jest.mock('#/shared/records/firestore', () => jest.requireActual('#/shared/records/testDocuments'));
jest.mock('#/shared/device/sounds', () => ({ sounds: { play: jest.fn() } }));

const session = {
  class_datetime: '2026-03-05 10:00:00',
  timezone: 7,
  class_location: 'Here',
  class_limit: 2,
  class_price: 3,
  create_user: 'boss@x.com',
  calculate: 'N',
};

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-03-04T02:59:00Z') }));
afterEach(() => jest.useRealTimers());

test('a session that is refetched behind the open dialog is not paid until the user has seen its changes', async () => {
  signInAs({ email: 'ann@x.com', coin: 5, timezone: 7 });
  store.dispatch(initMyUser());
  values.set('users/ann@x||com', { email: 'ann@x.com', coin: 5 });
  const moved = { ...session, class_location: 'Roof terrace' };
  held.set('classrooms/s', moved);
  const buttonFor = (data: object) => (
    <Provider store={store}>
      <SignUpButton
        session={listedSession({ id: 's', data: data as ListedSession })}
        onChanged={() => {}}
        onOutdated={() => {}}
        onFailed={() => {}}
      />
    </Provider>
  );
  const isSignedUp = () => held.has('classrooms_signup/sann@x.com');
  const confirm = async () => {
    await advanceTimers(1000);
    fireEvent.press(screen.getByRole('button', { name: 'Confirm' }));
    await advanceTimers(1000);
  };
  render(buttonFor(session));
  fireEvent.press(screen.getByRole('button', { name: 'SIGN UP' }));
  screen.rerender(buttonFor(moved));
  await confirm();
  expect(screen.getByText('The time, place or price of this session has changed.')).toBeOnTheScreen();
  expect(isSignedUp()).toBe(false);
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  fireEvent.press(screen.getByRole('button', { name: 'SIGN UP' }));
  await confirm();
  expect(isSignedUp()).toBe(true);
});
