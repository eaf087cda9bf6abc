/** The village: the map by time of day, its buildings and flags, the house crests. */
import { house, type HouseName } from '../../src/shared/style/palette';
import { picture } from '../kit/catalogue';
import { at, path, rect } from '../kit/svg';
import { beast } from '../pieces/things';
import { building, notice } from '../pieces/buildings';
import { land, wide } from '../pieces/land';
import type { Time } from '../pieces/nature';

for (const name of Object.keys(house) as HouseName[]) {
  const title = name.charAt(0).toUpperCase() + name.slice(1);
  picture(`village/Battle-mode-${name}.png`, 134, 433, () => building.tower(name), 'once');
  const cloth = 'M185 66Q230 54 270 68T340 66L318 100L340 134Q300 146 262 132T185 136Z';
  const flag = () =>
    rect(176, 60, 9, 120, 4, '#8D80C4') + path(cloth, house[name].main) + at(236, 100, beast[name](), 0.42);
  picture(`village/Flag-${title}.png`, 363, 359, flag, 'once');
}

picture('village/Gift-Shop.png', 360, 360, building.gift, 'once');
picture('village/University.png', 360, 360, building.university, 'once');
picture('village/Town-Hall.png', 360, 360, building.townhall, 'once');
picture('village/Battle-mode.png', 360, 360, building.stadium, 'once');
picture('village/floor.png', 360, 360, building.track, 'once');
picture('village/Noti-Giftshop.png', 80, 80, () => notice('wrapped-gift'), 'once');
for (const time of ['morning', 'day', 'sunset', 'night'] as Time[])
  picture(`village/Map-Village-${time}.jpg`, wide.w, wide.h, () => land(wide, time), 'once');
