/** Which part of the day the sky shows. */
type TimeOfDay = 'morning' | 'day' | 'sunset' | 'night';

/** The sky's colours from top to bottom. */
const skies: Record<TimeOfDay, [top: string, middle: string, bottom: string]> = {
  morning: ['#5c80ff', '#ffdf99', '#ff7900'],
  day: ['#138eea', '#7fd3ff', '#9ce1ff'],
  sunset: ['#314493', '#cc5744', '#fbbc44'],
  night: ['#314493', '#322944', '#292238'],
};

/** What the sky looks like where it meets the ground. */
const horizons: Record<TimeOfDay, string> = {
  morning: '#FFDCCA',
  day: '#DFF4FF',
  sunset: '#FFB67A',
  night: '#6344A8',
};

const minutesOf = (now: Date) => now.getHours() * 60 + now.getMinutes();

export function timeOfDay(now = new Date()): TimeOfDay {
  const minutes = minutesOf(now);
  if (minutes < 4 * 60) return 'night';
  if (minutes < 11 * 60) return 'morning';
  if (minutes < 17 * 60) return 'day';
  return minutes < 19.5 * 60 ? 'sunset' : 'night';
}

export const skyColours = (now?: Date) => skies[timeOfDay(now)];

export const horizonColour = () => horizons[timeOfDay()];

/** Signs and films that differ by day and night change at 4:00 and at 17:00. */
export const isDaytime = (now?: Date): boolean => ['morning', 'day'].includes(timeOfDay(now));
