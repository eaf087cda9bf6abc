import { watchNetwork } from './network';

let online = true;

/** Whether the device last reported a connection; true until the first report. */
export const isOnline = (): boolean => online;

/** Calls the listener now and at every change. Returns an unsubscribe function. */
export const watchConnection = watchNetwork;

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
