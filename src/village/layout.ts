/** Width, height, top and left in the map's own points. */
export type Box = readonly [width: number, height: number, top: number, left: number];

export interface Layout {
  size: { width: number; height: number };
  maps: Readonly<Record<'morning' | 'day' | 'sunset' | 'night', number>>;
  rain: number;
  snow: number;
  board: Box;
  giftShop: Box;
  university: Box;
  track: Box;
  /** Above the running track. */
  balloon: Box;
  townHall: Box;
  stadium: Box;
  towers: readonly [left: Box, right: Box];
  houses: Readonly<Record<'centre' | 'left' | 'right', Box>>;
  /** Distance from the top of a house to its level. */
  levels: { centre: number; side: number };
  bubble: number;
}

export const layout: Layout = {
  size: { width: 2613, height: 2031 },
  maps: {
    morning: require('#/images/village/Map-Village-morning.jpg'),
    day: require('#/images/village/Map-Village-day.jpg'),
    sunset: require('#/images/village/Map-Village-sunset.jpg'),
    night: require('#/images/village/Map-Village-night.jpg'),
  },
  rain: require('#/images/village/weather_rain.png'),
  snow: require('#/images/village/weather_snow.png'),
  board: [248, 120, 1740, 1182],
  giftShop: [360, 360, 630, 1848],
  university: [360, 360, 580, 404],
  track: [360, 360, 580, 1488],
  balloon: [248, 120, -170, 172],
  townHall: [360, 360, 620, 764],
  stadium: [360, 360, 580, 1127],
  towers: [
    [134, 433, 746, 211],
    [134, 433, 746, 2269],
  ],
  houses: { centre: [424, 506, 985, 1095], left: [280, 334, 1189, 815], right: [280, 334, 1189, 1519] },
  levels: { centre: 26, side: 0 },
  bubble: 80,
};
