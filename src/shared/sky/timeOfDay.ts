/** Which part of the day the sky shows. */
export type TimeOfDay = 'morning' | 'day' | 'sunset' | 'night';

/** The sky's colours from top to bottom. */
const skies: Record<TimeOfDay, [top: string, middle: string, bottom: string]> = {
  morning: ['#5c80ff', '#ffdf99', '#ff7900'],
  day: ['#138eea', '#7fd3ff', '#9ce1ff'],
  sunset: ['#314493', '#cc5744', '#fbbc44'],
  night: ['#314493', '#322944', '#292238'],
};

/** Colours at the top and bottom edge of the sky's image. */
const edges: Record<TimeOfDay, { top: string; ground: string }> = {
  morning: { top: '#93D1FE', ground: '#FFDCCA' },
  day: { top: '#45ACF5', ground: '#DFF4FF' },
  sunset: { top: '#6143A8', ground: '#FFB67A' },
  night: { top: '#130F3E', ground: '#6344A8' },
};

const minutesOf = (now: Date) => now.getHours() * 60 + now.getMinutes();

export function timeOfDay(now = new Date()): TimeOfDay {
  const minutes = minutesOf(now);
  if (minutes < 4 * 60) return 'night';
  if (minutes < 11 * 60) return 'morning';
  if (minutes < 17 * 60) return 'day';
  return minutes < 19.5 * 60 ? 'sunset' : 'night';
}

export const skyColours = (part: TimeOfDay) => skies[part];

export const zenithColour = () => edges[timeOfDay()].top;

export const horizonColour = () => edges[timeOfDay()].ground;

/** Whether icons and animations show their daytime version: from 4:00 to 17:00. */
export const isDaytime = (now?: Date): boolean => ['morning', 'day'].includes(timeOfDay(now));
