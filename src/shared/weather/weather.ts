/** Weather that the sky of the home scene and the village shows; empty on an ordinary day. */
export type Weather = 'Sunny' | 'RainyL1' | 'RainyL2' | 'RainyL3' | 'Snow' | '';

/** Codes of current-weather services: https://openweathermap.org/weather-conditions */
const conditions: readonly (readonly [from: number, to: number, weather: Weather])[] = [
  [200, 299, 'RainyL3'],
  [300, 399, 'RainyL1'],
  [500, 599, 'RainyL2'],
  [600, 699, 'Snow'],
  [700, 900, 'Sunny'],
];

const isDay = (now: Date) => now.getHours() >= 6 && now.getHours() < 18;

/** Weather for a condition code at this time: "Sunny" only by day. */
export function weatherOf(code: unknown, now: Date): Weather {
  const found = conditions.find(([from, to]) => Number(code) >= from && Number(code) <= to)?.[2] ?? '';
  return found === 'Sunny' && !isDay(now) ? '' : found;
}
