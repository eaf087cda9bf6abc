import NetInfo, { type NetInfoState, NetInfoStateType } from '@react-native-community/netinfo';
import { Platform } from 'react-native';

// Otherwise phones request a Google page every minute to test the connection, which the app doesn't need.
NetInfo.configure({ reachabilityShouldRun: () => false });

/**
 * At startup Android reports "unknown" and "not connected" before it has checked: this counts as connected. Browsers
 * report the same when they are offline.
 */
const isConnected = ({ type, isConnected }: NetInfoState) =>
  (Platform.OS === 'android' && type === NetInfoStateType.unknown) || (isConnected ?? true);

let online = true;

/** Whether the device last reported a connection; true until the first report. */
export const isOnline = (): boolean => online;

/** Calls the listener now and at every change. Returns an unsubscribe function. */
export function watchConnection(listener: (online: boolean) => void): () => void {
  return NetInfo.addEventListener((state) => listener(isConnected(state)));
}

watchConnection((now) => {
  online = now;
});

/** Resolves as soon as the device has a connection. */
export const whenOnline = (): Promise<void> =>
  new Promise((resolve) => {
    const stop = watchConnection((connected) => {
      if (!connected) return;
      resolve();
      // The first call may come before `stop` is assigned.
      queueMicrotask(() => stop());
    });
  });
