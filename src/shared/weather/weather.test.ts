import { weatherOf } from './weather';

test.each([
  [800, '05:59', ''],
  [800, '06:00', 'Sunny'],
  [700, '17:59', 'Sunny'],
  [800, '18:00', ''],
  [900, '12:00', 'Sunny'],
  [901, '12:00', ''],
  [199, '12:00', ''],
  [250, '23:00', 'RainyL3'],
  [300, '12:00', 'RainyL1'],
  [450, '12:00', ''],
  [599, '12:00', 'RainyL2'],
  [600, '12:00', 'Snow'],
  [undefined, '12:00', ''],
])('code %s at %s is "%s"', (code, time, weather) => {
  expect(weatherOf(code, new Date(`2026-03-04T${time}:00`))).toBe(weather);
});
