import { currentScene, onNavigation, type SceneKey } from '#/app/router';

/** The startup scenes. They replace themselves, and would close whatever has opened above them. */
const startupScenes: readonly SceneKey[] = ['main', 'secondsplash', 'secondsplash2'];

/** There's no current scene until the first one has rendered. */
const isStarting = () => startupScenes.includes(currentScene() ?? 'main');

/** Runs `act` once a scene that stays open has replaced the startup scenes. */
export function afterStart(act: () => void): void {
  if (!isStarting()) return act();
  const stop = onNavigation(() => {
    if (isStarting()) return;
    stop();
    act();
  });
}
