import { currentScene, onNavigation, type SceneKey } from '#/app/router';

/** What the day begins with makes way by itself, and would take along what opens above it. */
const beginnings: readonly SceneKey[] = ['main', 'secondsplash', 'secondsplash2'];

/** Before the first scene stands there is none. */
const isStarting = () => beginnings.includes(currentScene() ?? 'main');

/** Runs `act` once the start has made way for a scene that stays. */
export function afterStart(act: () => void): void {
  if (!isStarting()) return act();
  const stop = onNavigation(() => {
    if (isStarting()) return;
    stop();
    act();
  });
}
