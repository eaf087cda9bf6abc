import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { store } from '#/app/store';
import { ProfileRelationshipsTab } from './ProfileRelationshipsTab';

jest.mock('#/shared/services/tokenLink', () => ({ tokenLink: async () => 'https://x.example' }));
jest.unmock('react-native-webview');
jest.mock('react-native-webview/lib/NativeRNCWebViewModule', () => ({ __esModule: true, default: {} }));

test('on phones a map that fails to load shows an error with a retry button', async () => {
  const person = { email: 'ann@x.com', company: 'x' };
  const profile = { email: person.email, isOwn: false, person, isFresh: true, isGone: false };
  render(<ProfileRelationshipsTab profile={profile} />, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  const map = await screen.findByLabelText('Relationships');
  jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
  const nativeEvent = { code: -1009, description: 'offline' };
  fireEvent(map.findByType('RNCWebView' as never), 'loadingError', {
    nativeEvent,
    persist() {},
    isDefaultPrevented: () => false,
  });
  expect(screen.queryByLabelText('Loading')).toBeNull();
  fireEvent.press(screen.getByText('TRY AGAIN'));
  expect(screen.queryByText('TRY AGAIN')).toBeNull();
});
