import NetInfo from '@react-native-community/netinfo';
import { Platform } from 'react-native';
import { watchNetwork } from './network';

test.each([
  ['android', 'unknown', false, true],
  ['android', 'none', false, false],
  ['ios', 'unknown', null, true],
] as const)('%s with type "%s" and isConnected %s is online: %s', (platform, type, isConnected, online) => {
  jest.replaceProperty(Platform, 'OS', platform);
  const listener = jest.fn();
  watchNetwork(listener);
  jest.mocked(NetInfo.addEventListener).mock.lastCall?.[0]({ type, isConnected } as never);
  expect(listener).toHaveBeenCalledWith(online);
});
