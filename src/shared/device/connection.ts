import NetInfo, { type NetInfoState, NetInfoStateType } from '@react-native-community/netinfo';
import { Platform } from 'react-native';

// Else phones ask a page of Google's every minute whether the line leads anywhere. Nobody here wants to know.
NetInfo.configure({ reachabilityShouldRun: () => false });

/** Android says "unknown", and not connected, before it has looked. A browser says the same without a connection. */
const isConnected = ({ type, isConnected }: NetInfoState) =>
  (Platform.OS === 'android' && type === NetInfoStateType.unknown) || (isConnected ?? true);

let online = true;

/** What the device last said; true until it says otherwise. */
export const isOnline = (): boolean => online;

/** Tells the state now and at every change, until the returned function is called. */
export function watchConnection(listener: (online: boolean) => void): () => void {
  return NetInfo.addEventListener((state) => listener(isConnected(state)));
}

watchConnection((now) => {
  online = now;
});

/** Ends as soon as the device has a connection: at once if it has one. */
export const whenOnline = (): Promise<void> =>
  new Promise((resolve) => {
    const stop = watchConnection((connected) => {
      if (!connected) return;
      resolve();
      // The first word may come before there is anything to stop.
      queueMicrotask(() => stop());
    });
  });
