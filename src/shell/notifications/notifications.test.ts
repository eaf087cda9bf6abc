import { Linking } from 'react-native';
import { models } from '#/app/models';
import * as router from '#/app/router';
import { storePages } from '#/app/settings';
import { onOpened } from './';

jest.mock('#/app/router', () => ({
  open: jest.fn(),
  replaceWith: jest.fn(),
  currentScene: jest.fn(),
  onNavigation: jest.fn(),
}));

const ann = { email: 'ann@x.com', firstname: 'Ann', lastname: '', company: 'x', language: 'en', get_question: 'Y' };
const { open, replaceWith, currentScene, onNavigation } = jest.mocked(router);

const opened = (data: Record<string, unknown> | undefined, inForeground = false) => {
  onOpened({ inForeground, data });
  jest.advanceTimersByTime(2000);
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  currentScene.mockReturnValue('quizend');
  models.write(() => models.create('UserLogin', ann));
});
afterEach(() => models.write(() => models.clear()));

const email = ann.email;
const notification = true;

test.each([
  [{ type: 'runningtrack' }, 'runningtracknew'],
  [{ type: 'university', id: 'c' }, 'universitydetailclass', { value: { class_id: 'c' }, notification }],
  [{ type: 'university', id: '' }, 'university'],
  [{ type: 'university_topic', id: 't' }, 'universitytopicdetail', { id: 't', notification }],
  [{ type: 'house', house_id: 'h' }, 'houses', { house_id: 'h' }],
  [{ type: 'village' }, 'village'],
  [{ type: 'openmessage', user: 'bob@x.com' }, 'myprofile', { notification, user: 'bob@x.com' }],
  [{ type: 'openmessage' }, 'myprofile', { notification }],
  [{ type: 'reward' }, 'myrewards2'],
  [{ type: 'redeemreward' }, 'myrewards2', { notification }],
  [
    { type: 'profileview', type_achievement: 'a' },
    'profileview',
    { link_type: 'achievements', type_achievement: 'a', email },
  ],
  [{ type: 'sparknoti' }, 'quizend'],
  [{ type: 'here_point', id: 'p' }, 'quizend', { notification, type_notification: 'reacted', id: 'p' }],
  [{ type: 'battlemode', id: 'm' }, 'missiondetail', { notification, id: 'm' }],
  [{ type: 'battlemode' }, 'battlestadium'],
  [{ type: 'powertag', type_powertag: 'k' }, 'profileview', { email, power_tag_key: 'k' }],
  [{ type: 'avatarcheckin' }, 'checkinavatar'],
  [{ type: 'redeemreward_initiate', redeem_id: 'r' }, 'myrewards2', { redeem_id2: 'r', notification }],
  [{ type: 'redeemreward_initiate_invited', redeem_id: 'r' }, 'myrewards2', { redeem_id: 'r' }],
  [{ type: 'redeemreward_initiate_invited', redeem_id: null }, 'myrewards2', {}],
  [{ type: 'review_gem' }, 'powerup1gem2'],
])('%p opens %s', (data, ...scene) => {
  opened(data);
  expect(open.mock.calls).toEqual([scene]);
});

test.each([
  ['topic', 'topicView'],
  ['poll', 'pollView'],
  ['checklist', 'checklistview'],
])('a %s of the town hall replaces the current scene', (townhall_type, scene) => {
  opened({ type: 'townhall', townhall_type, id: 'p' });
  expect(replaceWith.mock.calls).toEqual([[scene, { data: { id: 'p' }, type: 'notification' }]]);
});

test.each([
  { type: 'university_topic', id: '' },
  { type: 'house', house_id: '' },
  { type: 'townhall', townhall_type: 'topic' },
  { type: 'townhall', townhall_type: 'rumour', id: 'p' },
  { type: 'profileview' },
  { type: 'here_point' },
  { type: 'powertag' },
  { type: 'toString' },
  undefined,
])('%p opens nothing', (data) => {
  opened(data);
  expect(open).not.toHaveBeenCalled();
  expect(replaceWith).not.toHaveBeenCalled();
});

test('an update opens the app’s page in the store', () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  storePages.ios = 'https://store.test/brevola';
  opened({ type: 'updateapp' });
  expect(openURL).toHaveBeenCalledWith(storePages.ios);
});

test('nothing opens without a user, nor in the foreground of an iPhone', () => {
  opened({ type: 'reward' }, true);
  models.write(() => models.clear());
  opened({ type: 'reward' });
  expect(open).not.toHaveBeenCalled();
});

test.each([undefined, 'main', 'secondsplash2'] as const)(
  'during the start (%s) a notification waits for the first scene that stays open',
  (scene) => {
    let navigated = () => {};
    const stop = jest.fn();
    onNavigation.mockImplementation((listener) => {
      navigated = listener;
      return stop;
    });
    currentScene.mockReturnValue(scene);
    opened({ type: 'reward' });
    navigated();
    expect(open).not.toHaveBeenCalled();
    currentScene.mockReturnValue('quizend');
    navigated();
    expect(open.mock.calls).toEqual([['myrewards2']]);
    expect(stop).toHaveBeenCalled();
  },
);
