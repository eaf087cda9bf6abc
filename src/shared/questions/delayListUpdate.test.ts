import { isOpen, onNavigation } from '#/app/router';
import { store } from '#/app/store';
import { setQuestionsChanged } from '#/shared/actions';
import { delayListUpdate, pageLeft } from './delayListUpdate';
import { nextPage } from './nextPage';

jest.mock('#/app/router', () => ({ isOpen: jest.fn(), onNavigation: jest.fn(() => jest.fn()) }));

const item = (key: string, show: boolean) => ({ key, page: 2, show, introduce: false });

async function isWaiting(waiting: Promise<void>): Promise<boolean> {
  return Promise.race([waiting.then(() => false), Promise.resolve().then(() => true)]);
}

beforeEach(() => {
  store.dispatch(setQuestionsChanged([item('a', true), item('b', false)]));
  jest.mocked(isOpen).mockImplementation((key) => key === 'questions');
});

test('a new list waits until the answered page has closed', async () => {
  expect(await isWaiting(pageLeft())).toBe(false);
  delayListUpdate('a');
  const waiting = pageLeft();
  expect(await isWaiting(waiting)).toBe(true);
  store.dispatch(nextPage('a'));
  await waiting;
});

test('a new list waits until the check-in has ended, with or without a prize wheel', async () => {
  delayListUpdate('a');
  const waiting = pageLeft();
  const look = jest.mocked(onNavigation).mock.lastCall?.[0];
  jest.mocked(isOpen).mockImplementation((key) => key === 'powerskillmain');
  look?.();
  expect(await isWaiting(waiting)).toBe(true);
  jest.mocked(isOpen).mockReturnValue(false);
  look?.();
  await waiting;
});
