import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { store } from '#/app/store';
import { CodeEntryScreen } from './CodeEntryScreen';

test('the digits are cleared when the scene closes', () => {
  const { unmount } = render(
    <Provider store={store}>
      <CodeEntryScreen keyId="k" email="ann@x.com" />
    </Provider>,
  );
  fireEvent.changeText(screen.getByLabelText('Digit 1'), '7');
  expect(store.getState().scanQrcode.first).toBe('7');
  unmount();
  expect(store.getState().scanQrcode.first).toBe('');
});
