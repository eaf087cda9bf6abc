import { isIphoneX } from '#/shared/scene/windowHeight';

/** Top offsets of the home scene's areas, in points. */
export function offsets(window: { height: number }) {
  const tall = isIphoneX(window);
  const extra = window.height >= 900 ? 16 : 0;
  const from = (low: number, high: number) => (tall ? high + extra : low);
  return {
    // The feed's container starts behind the clouds, and its first card below them.
    clouds: from(76, 93),
    feed: from(110, 125),
    search: from(91, 111),
    tray: from(84, 94),
    trayOpen: from(40, 60),
    trayPanel: from(115, 135),
    persistentNotice: from(70, 90),
    coins: from(40, 60),
  };
}
