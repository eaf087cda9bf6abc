import { act, render, renderHook, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { signInAs } from '#/app/models/testUser';
import { store } from '#/app/store';
import { ToastHost } from '#/shared/common/Toast';
import { waitForIdle } from '#/shared/records/testRestart';
import { useNewForm } from './form';
import { useFormSender } from './useFormSender';

const key = { about: 'post/1' };
const written = { huddles: [], text: 'Two kinds of cake' };

test('after its form was closed, a refused text is reported and restored in the next form', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  signInAs();
  const toasts = render(<ToastHost />);
  const form = renderHook(() => useFormSender(), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  let refuse = () => {};
  const sent = form.result.current.send(key, written, () => new Promise((_, reject) => (refuse = () => reject('no'))));
  form.unmount();
  const next = renderHook(() => useNewForm(key, () => ({ huddles: [], text: '' }), false));
  await act(waitForIdle);
  expect(next.result.current.draft.text).toBe('');
  await act(async () => {
    refuse();
    await sent;
  });
  expect(toasts.queryByText(/Your text was not saved/)).not.toBeNull();
  await waitFor(() => expect(next.result.current.draft).toEqual(written));
});
