import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { store, types } from '#/app/store';
import { QuestionFrequency } from './QuestionFrequency';

const item = { key: 'a', page: 0, show: true, introduce: false, tag: 'DAILY', tag_th: 'ทุกวัน' };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** "GOT IT!" has a Malay translation, the rest of the explanation has none. */
test.each([
  ['ms', 'DAILY', 'Question Frequency', 'GOT IT!'],
  ['th', 'ทุกวัน', 'ความถี่ในการส่งคำถาม', 'เข้าใจแล้ว'],
])('the explanation does not mix languages: %s', (language, tag, title, button) => {
  act(() => void store.dispatch({ type: types.LANGUAGE_CHANGED, payload: language }));
  render(
    <Provider store={store}>
      <QuestionFrequency item={item} />
    </Provider>,
  );
  fireEvent.press(screen.getByText(tag));
  expect(screen.getByText(title)).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(300));
  fireEvent.press(screen.getByText(button));
  expect(screen.queryByText(title)).toBeNull();
});
