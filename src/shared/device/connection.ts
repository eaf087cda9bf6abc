import NetInfo from '@react-native-community/netinfo';

let online = true;

/** What the device last said; true until it says otherwise. */
export const isOnline = (): boolean => online;

/** Tells the state now and at every change, until the returned function is called. */
export function watchConnection(listener: (online: boolean) => void): () => void {
  return NetInfo.addEventListener((state) => listener(state.isConnected ?? true));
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
