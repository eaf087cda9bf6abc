import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { store } from '#/app/store';
import { ProfilePeekCard } from './ProfilePeekCard';

const names = { Creativity: 'Ideas', Strength: 'Grit' };

test.each([
  [{ Creativity: 0 }, [], 'HOUSE OF CORVUS'],
  [{ Creativity: 2 }, ['Ideas', 'Grit'], 'HOUSE OF CORVUS'],
])('medals %j show as %j', (profilemedal, shown, house) => {
  render(
    <Provider store={store}>
      <ProfilePeekCard
        profileimage=""
        profilename="Anna Berg"
        profileteam="Design"
        profilemedal={profilemedal}
        profilemedalname={names}
        house_id="-LWPrZbcyHAVHIFUsWLd"
      />
    </Provider>,
  );
  expect(screen.getByText('DESIGN')).toBeOnTheScreen();
  expect(screen.getByText(house)).toBeOnTheScreen();
  expect(Object.values(names).filter((name) => screen.queryByText(name))).toEqual(shown);
});
