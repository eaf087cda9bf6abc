import { Film, type FilmSource } from '#/shared/common/Film';
import { isDaytime } from '#/shared/sky/timeOfDay';
import type { Climate } from './summary';

const films: Record<Climate, { day: FilmSource; night?: FilmSource }> = {
  sunny: {
    day: () => import('#/animations/climate-sunny.json'),
    night: () => import('#/animations/climate-clear-night.json'),
  },
  partlyCloudy: {
    day: () => import('#/animations/climate-partly-day.json'),
    night: () => import('#/animations/climate-partly-night.json'),
  },
  rainy: { day: () => import('#/animations/climate-rainy.json') },
  stormy: { day: () => import('#/animations/climate-stormy.json') },
};

/** Read once, so that the signs and their explanation never disagree. */
export const startedByDay = isDaytime();

/** The weather that stands for how well something goes. */
export function ClimateSign({ climate, size = 42 }: { climate: Climate; size?: number }) {
  const { day, night = day } = films[climate];
  return <Film key={climate} load={startedByDay ? day : night} loop autoPlay width={size} height={size} />;
}
