import { renderHook } from '@testing-library/react-native';
import { store } from '#/app/store';
import { setQuestionsChanged } from '#/shared/actions';
import { advanceTimers } from '#/shared/testClock';
import { useQuestionActions } from './useQuestionActions';

jest.mock('#/app/router', () => ({ isOpen: () => true }));
jest.mock('#/shared/questions/closeQuestion', () => ({ closeQuestion: () => new Promise(() => undefined) }));

type Ending = ReturnType<typeof useQuestionActions>;

test.each<[string, (ending: Ending) => void, number]>([
  ['an answer moves on after a second', ({ send }) => send({ reason: 'helping' }), 1000],
  ['a skip moves on at once', ({ skip }) => skip(), 0],
])('%s, also if the server does not respond', async (_, end, ms) => {
  jest.useFakeTimers();
  const item = (key: string, show: boolean) => ({ key, page: 3, show, introduce: false });
  store.dispatch(setQuestionsChanged([item('a', true), item('b', false)]));
  const { result } = renderHook(() => useQuestionActions({ item: item('a', true), takeAnswer: () => true }));
  end(result.current);
  await advanceTimers(ms + 10);
  expect(store.getState().main.questions.find(({ show }) => show)?.key).toBe('b');
  jest.useRealTimers();
});
