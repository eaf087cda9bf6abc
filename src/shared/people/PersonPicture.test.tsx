import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { signInAs } from '#/app/models/testUser';
import { store } from '#/app/store';
import { changeUser, initMyUser, setAllUsers } from '#/shared/actions';
import { PersonPicture } from './PersonPicture';

test('the user’s new photo shows, although the company’s list still has the old one', () => {
  const { email } = signInAs({ profilepic: 'https://x.com/old.jpg' });
  store.dispatch(initMyUser());
  store.dispatch(setAllUsers({ 'a@x||com': { email, profilepic: 'https://x.com/old.jpg' } }));
  render(
    <Provider store={store}>
      <PersonPicture email={email} />
    </Provider>,
  );
  const shown = () => JSON.stringify(screen.toJSON());
  expect(shown()).toContain('old.jpg');
  act(() => store.dispatch(changeUser({ profilepic: 'https://x.com/new.jpg' })));
  expect(shown()).toContain('new.jpg');
});
