import { renderHook } from '@testing-library/react-native';
import { store } from '#/app/store';
import { setQuestionsChanged } from '#/shared/actions';
import { pass } from '#/shared/testClock';
import { useEnding } from './useEnding';

jest.mock('#/app/router', () => ({ isOpen: () => true }));
jest.mock('#/shared/questions/closeQuestion', () => ({ closeQuestion: () => new Promise(() => undefined) }));

test('a skip leads on at once, also on a line that is silent', async () => {
  jest.useFakeTimers();
  const item = (key: string, show: boolean) => ({ key, page: 3, show, introduce: false });
  store.dispatch(setQuestionsChanged([item('a', true), item('b', false)]));
  const { result } = renderHook(() => useEnding({ item: item('a', true), takeAnswer: () => true }));
  result.current.skip();
  await pass(10);
  expect(store.getState().main.questions.find(({ show }) => show)?.key).toBe('b');
  jest.useRealTimers();
});
