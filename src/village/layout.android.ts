import type { Layout } from './layout';

/** Android phones can't draw larger pictures. */
export const layout: Layout = {
  size: { width: 2048, height: 1900 },
  maps: {
    morning: require('#/images/village/Map-Village-fix-morning.jpg'),
    day: require('#/images/village/Map-Village-fix-day.jpg'),
    sunset: require('#/images/village/Map-Village-fix-sunset.jpg'),
    night: require('#/images/village/Map-Village-fix-night.jpg'),
  },
  rain: require('#/images/village/weather_rain_fix.png'),
  snow: require('#/images/village/weather_snow_fix.png'),
  board: [184, 88, 1520, 932],
  giftShop: [285, 283, 643, 1452],
  university: [285, 283, 590, 312],
  track: [285, 283, 590, 1167],
  balloon: [184, 88, -107, 172],
  townHall: [285, 283, 640, 597],
  stadium: [285, 282, 612, 882],
  towers: [
    [105, 339, 740, 165],
    [105, 339, 740, 1779],
  ],
  houses: { centre: [323, 385, 946, 863], left: [213, 254, 1102, 650], right: [213, 254, 1102, 1186] },
  levels: { centre: -4, side: -12 },
  bubble: 60,
};
