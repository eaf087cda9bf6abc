import { signal } from '#/shared/style/palette';

const rings: Record<string, string> = { green: signal.green, yellow: signal.yellow };

/** Colour of the ring around a user's picture, by their engagement. */
export const ringColour = (engagement: string | null | undefined): string => rings[engagement ?? ''] ?? signal.red;

/** Colour of the user's name and the icons on the home scene: lighter from 11:00 to 17:00. */
export function getPeriod(now = new Date()): '#4c32cc' | '#6953d4' {
  const hour = now.getHours();
  return hour >= 11 && hour < 17 ? '#4c32cc' : '#6953d4';
}
