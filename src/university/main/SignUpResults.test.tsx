import { act, render, screen } from '@testing-library/react-native';
import { signInAs } from '#/app/models/testUser';
import { deviceKeys } from '#/shared/device/keys';
import * as documents from '#/shared/records/firestore';
import { held as values } from '#/shared/records/testDatabase';
import { held } from '#/shared/records/testDocuments';
import { waitForIdle } from '#/shared/records/testRestart';
import { changeSignUp, type SignUpChange } from '../session/changeSignUp';
import { SignUpResults } from './SignUpResults';

jest.mock('#/shared/records/realtimeDatabase', () => jest.requireActual('#/shared/records/testDatabase'));
jest.mock('#/shared/records/firestore', () => ({
  __esModule: true,
  ...jest.requireActual('#/shared/records/testDocuments'),
}));

const user = signInAs({ email: 'ann@x.com', coin: 5 });
const session = {
  class_name: 'Yoga',
  class_datetime: '2099-03-04 10:00:00',
  class_limit: 2,
  class_price: 3,
  calculate: 'N',
};

const change = (kind: SignUpChange, isOpen: boolean) =>
  act(() => changeSignUp(kind, 's', user, () => isOpen).catch(() => undefined));

beforeEach(async () => {
  await deviceKeys.clearUserData();
  signInAs({ email: 'ann@x.com', coin: 5 });
  values.set('users/ann@x||com', { coin: 5 });
  held.clear();
  held.set('classrooms/s', session);
});
afterEach(() => jest.restoreAllMocks());

test.each<[SignUpChange, string, RegExp]>([
  ['sessionSignUp', 'arrives', /You are signed up for “Yoga”/],
  ['sessionSignUp', 'is not sent', /sign-up for “Yoga” didn’t go through/],
  ['sessionWithdrawal', 'arrives', /no longer signed up for “Yoga”/],
  ['sessionWithdrawal', 'is not sent', /still signed up for “Yoga”/],
])('the list reports a %s that %s after its page has closed', async (kind, end, text) => {
  if (kind === 'sessionWithdrawal') await change('sessionSignUp', true);
  if (end === 'is not sent') jest.spyOn(documents, 'runTransaction').mockRejectedValue(new Error('offline'));
  await change(kind, false);
  render(<SignUpResults />);
  expect(await screen.findByText(text)).toBeOnTheScreen();
});

test('only the last change of a session is reported', async () => {
  await change('sessionSignUp', false);
  await change('sessionWithdrawal', true);
  render(<SignUpResults />);
  await act(waitForIdle);
  expect(screen.queryByText(/Yoga/)).toBeNull();
});

test.each([
  ['with', [{ email: 'ann@x.com' }], /You are signed up/],
  ['without', [], /didn’t go through/],
])('where clients can’t read sign-ups, a session %s the user in its list tells the result', async (_, signup, text) => {
  await change('sessionSignUp', false);
  held.set('classrooms/s', { ...session, signup });
  const { readDocument } = jest.requireActual('#/shared/records/testDocuments');
  const read = jest.spyOn(documents, 'readDocument').mockImplementation(async (path) => {
    if (path.startsWith('classrooms_signup/')) throw Object.assign(new Error(), { code: 'permission-denied' });
    return readDocument(path);
  });
  render(<SignUpResults />);
  expect(await screen.findByText(text)).toBeOnTheScreen();
  const reads = read.mock.calls.length;
  await act(waitForIdle);
  expect(read).toHaveBeenCalledTimes(reads);
});

test('the list does not report a sign-up whose page is still open', async () => {
  render(<SignUpResults />);
  await change('sessionSignUp', true);
  await act(waitForIdle);
  expect(screen.queryByText(/Yoga/)).toBeNull();
});
