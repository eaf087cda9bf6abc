import { Platform } from 'react-native';
import { currentScene, onNavigation, type SceneKey } from '#/app/router';
import type { OpenedNotification } from '#/shared/device/push';
import { currentUser } from '#/shared/user';
import { type NotificationData, showNotification } from './routes';

/** An app that was only just opened first needs its own start. */
const START_TIME = 2000;

/** What the day begins with makes way by itself, and would take a notification's scene along. */
const beginnings: readonly SceneKey[] = ['main', 'secondsplash', 'secondsplash2'];

/** Before the first scene stands there is none. */
const isStarting = () => beginnings.includes(currentScene() ?? 'main');

/** Runs `act` once the start has made way for a scene that stays. */
function afterStart(act: () => void): void {
  if (!isStarting()) return act();
  const stop = onNavigation(() => {
    if (isStarting()) return;
    stop();
    act();
  });
}

function route(data: NotificationData | undefined): void {
  const email = currentUser()?.email;
  if (data && email) showNotification(data, email);
}

export function onOpened({ inForeground, data }: OpenedNotification): void {
  // iPhones tell of a notification opened in the app itself, where it is to change nothing.
  if (inForeground && Platform.OS === 'ios') return;
  setTimeout(() => afterStart(() => route(data)), inForeground ? 0 : START_TIME);
}
