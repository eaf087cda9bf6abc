import { focusManager, onlineManager, QueryClient } from '@tanstack/react-query';
import { watchConnection } from '#/shared/device/connection';
import { onBackground, onForeground } from '#/shared/device/foreground';

onlineManager.setEventListener(watchConnection);
focusManager.setEventListener((setActive) => {
  const stops = [onForeground(() => setActive(true)), onBackground(() => setActive(false))];
  return () => stops.forEach((stop) => stop());
});

/** Holds what the scenes have read. */
export const client = new QueryClient();
client.mount();
