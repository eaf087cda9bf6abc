import NetInfo, { type NetInfoState, NetInfoStateType } from '@react-native-community/netinfo';
import { Platform } from 'react-native';

// Otherwise phones request a Google page every minute to test the connection, which the app doesn't need.
NetInfo.configure({ reachabilityShouldRun: () => false });

/** At startup Android reports "unknown" and "not connected" before it has checked: this counts as connected. */
const isConnected = ({ type, isConnected }: NetInfoState) =>
  (Platform.OS === 'android' && type === NetInfoStateType.unknown) || (isConnected ?? true);

/** Calls the listener now and at every change. Returns an unsubscribe function. */
export const watchNetwork = (listener: (online: boolean) => void): (() => void) =>
  NetInfo.addEventListener((state) => listener(isConnected(state)));
