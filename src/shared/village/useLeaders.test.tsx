import { renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { signInAs } from '#/app/models/testUser';
import { store } from '#/app/store';
import { initMyUser } from '#/shared/actions';
import { held } from '#/shared/records/testDocuments';
import { advanceTimers } from '#/shared/testClock';
import { userDay } from '#/shared/time';
import { getLeadingHousesInRunningTrack } from './records';
import { useLeaders } from './useLeaders';

jest.mock('#/shared/company', () => ({ useCompany: () => ({ house_village: true }) }));
jest.mock('#/shared/records/firestore', () => jest.requireActual('#/shared/records/testDocuments'));

test.each([
  ['online', 1],
  ['offline', 0],
])('the village opens %s with the last known leader of the race', async (_, visit) => {
  jest.useFakeTimers();
  const { company, timezone } = signInAs({ company: 'x', timezone: 7 });
  store.dispatch(initMyUser());
  const date = userDay(timezone).slice(0, 7);
  held.set('running_track_month_house/leonos', { company, date, house: 'leonos', distance: 5 });
  await getLeadingHousesInRunningTrack(company, date);
  const { result } = renderHook(() => useLeaders(visit), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  expect(result.current.running).toBe('leonos');
  await advanceTimers(1);
});
