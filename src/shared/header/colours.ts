import { signal } from '#/shared/style/palette';

const rings: Record<string, string> = { green: signal.green, yellow: signal.yellow };

/** How the user takes part shows in the colour of the ring. */
export const ringColour = (engagement: string | null | undefined): string => rings[engagement ?? ''] ?? signal.red;

/** The home scene's name and signs are lighter in the middle of the day. */
export function getPeriod(now = new Date()): '#4c32cc' | '#6953d4' {
  const hour = now.getHours();
  return hour >= 11 && hour < 17 ? '#4c32cc' : '#6953d4';
}
