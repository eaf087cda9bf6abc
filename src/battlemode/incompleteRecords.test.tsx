import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { signInAs } from '#/app/models/testUser';
import { store } from '#/app/store';
import type { RankedEntry } from '#/shared/battle/ranking';
import type { Result } from '#/shared/battle/records';
import { advanceTimers } from '#/shared/testClock';
import { MissionLeaderboardScreen } from './leaderboard/MissionLeaderboardScreen';
import { PreviousWinnerDetailScreen } from './winners/PreviousWinnerDetailScreen';

jest.mock('#/shared/records/realtimeDatabase', () => ({
  ...jest.requireActual('#/shared/records/testDatabase'),
  readChildren: async () => [],
}));
jest.mock('#/shared/records/firestore', () => jest.requireActual('#/shared/records/testDocuments'));

const mission = { mission_id: 'm' };
const leaderboard = (fields: object) => (
  <MissionLeaderboardScreen
    data={[{ id: 'm-b@x.com', rank: 1, ...fields } as RankedEntry]}
    mydata={{ rank: '-', name: 'Ann', house: '' }}
    mission={mission}
  />
);
const winners = <PreviousWinnerDetailScreen item={{ ...mission, title_en: 'A desk' } as Result} />;

test.each([
  ['an entry without a name', leaderboard({}), 'Mission Leaderboard'],
  ['an entry with a number as its name', leaderboard({ create_name: 7 }), 'Mission Leaderboard'],
  ['a result without houses', winners, 'A desk'],
])('%s does not close the page', async (_, page, text) => {
  jest.useFakeTimers();
  signInAs({ company: 'x' });
  render(<Provider store={store}>{page}</Provider>);
  await advanceTimers(1000);
  expect(screen.getByText(text)).toBeOnTheScreen();
});
