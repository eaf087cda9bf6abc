import { Platform } from 'react-native';
import type { OpenedNotification } from '#/shared/device/push';
import { currentUser } from '#/shared/user';
import { afterStart } from '../start/afterStart';
import { type NotificationData, showNotification } from './routes';

/** Milliseconds to wait if the notification has opened the app, which first has to start. */
const START_TIME = 2000;

function route(data: NotificationData | undefined): void {
  const email = currentUser()?.email;
  if (data && email) showNotification(data, email);
}

export function onOpened({ inForeground, data }: OpenedNotification): void {
  // iPhones also report notifications that are opened inside the app. They should change nothing.
  if (inForeground && Platform.OS === 'ios') return;
  setTimeout(() => afterStart(() => route(data)), inForeground ? 0 : START_TIME);
}
