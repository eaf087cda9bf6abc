import { held } from '#/shared/records/testDocuments';
import { eventsPath, logPath, type Stage } from '#/shared/running/records';
import { stagesAt } from '#/shared/running/stages';
import { hasPassedStage, savePassedStage } from './savePassedStage';

jest.mock('#/shared/records/firestore', () => jest.requireActual('#/shared/records/testDocuments'));

const email = 'a@x.com';
const stage = (id: string, distance: number, type: Stage['type'] = 'avatar') => ({ id, data: { type, distance } });
const stages = stagesAt([stage('start', 0), stage('beach', 20), stage('city', 50), stage('medal', 90, 'reward')], 0);

const runs = (metres: number, stages_key?: string) =>
  held.set(`users_running/${email}`, { email, company: 'x', distance: metres, stages_key });
const runner = () => held.get(`users_running/${email}`) as { email: string; company: string; stages_key?: string };
const stagesIn = (path: string) =>
  [...held].filter(([name]) => name.startsWith(path)).map(([, { boost_key }]) => boost_key);

beforeEach(() => held.clear());

test.each<[metres: number, before: string | undefined, after: string, news: string[]]>([
  [19_999, 'beach', 'beach', []],
  [20_000, 'beach', 'city', ['beach']],
  [60_000, 'beach', 'medal', ['beach']],
  [90_000, 'medal', 'limit', ['medal']],
  [95_000, 'limit', 'limit', []],
  [60_000, undefined, 'medal', []],
])('at %i m a runner who was heading for %s now heads for %s', async (metres, before, after, passed) => {
  runs(metres, before);
  // As if two phones noticed it.
  await savePassedStage(stages, email);
  await savePassedStage(stages, email);
  expect(runner().stages_key).toBe(after);
  expect([stagesIn(eventsPath(email)), stagesIn(logPath(email))]).toEqual([passed, passed]);
  expect(hasPassedStage(stages, runner())).toBe(false);
});
