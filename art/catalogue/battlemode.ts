/** Missions between the houses: figures, votes, drawing tools, the stadium. */
import { gold, type HouseName, house, palette } from '#/shared/style/palette';
import { cloudPicture, icon, picture } from '../kit/catalogue';
import { at, blend, circle, dull, ellipse, glyph, path, rect, sign, sparkle, spread, words } from '../kit/svg';
import { roundSign } from '../pieces/badges';
import { beast } from '../pieces/beasts';
import { building } from '../pieces/buildings';
import { champion, shield } from '../pieces/elders';
import { heaven, hills } from '../pieces/places';

const names = Object.keys(house) as HouseName[];
const rays = (color: string) =>
  Array.from({ length: 12 }, (_, i) => at(92, 92, path('M0 0L-13 -90H13Z', color, { opacity: 0.4 }), 1, i * 30)).join(
    '',
  );
for (const name of names) {
  const { main, dark, light, hi } = house[name];
  picture(`battle_mode/${name}.png`, 115, 141, () => champion(name));
  picture(`battle_mode/${name}_small.png`, 85, 105, () => at(0, 0, champion(name), 85 / 115));
  picture(
    `battle_mode/win_${name}.png`,
    184,
    184,
    () => rays(light) + at(92, 92, shield(name), 1.15) + sign('trophy', 140, 146, 56),
  );
  picture(
    `battle_mode/banner_${name}.png`,
    40,
    92,
    () =>
      rect(1, 0, 38, 6, 3, gold.main) +
      path('M4 5H36V88L20 76L4 88Z', blend([light, main, dark])) +
      at(20, 36, beast[name](), 0.28),
  );
  picture(`battle_mode/voter_${name}.png`, 20, 20, () => circle(10, 10, 9.5, hi) + at(10, 10, beast[name](), 0.16));
}
picture(
  'battle_mode/house_gained.png',
  184,
  184,
  () =>
    rays(gold.light) +
    names.map((name, i) => at(42 + i * 50, i === 1 ? 82 : 104, shield(name), 0.52)).join('') +
    sign('party-popper', 92, 150, 46),
);
const podium = () => {
  const step = (x: number, top: number, color: string, place: string) =>
    rect(x, top, 70, 125 - top, 7, color) +
    rect(x, top, 70, 9, 4, palette.white, { opacity: 0.35 }) +
    words(x + 35, top + 38, place, 26, palette.white);
  return step(2, 52, '#9B7BF0', '2') + step(146, 70, '#B79BFF', '3') + step(74, 24, palette.violet, '1');
};
picture('battle_mode/podium.png', 218, 125, podium);
picture('battle_mode/podium_small.png', 160, 92, () => at(0, 0, podium(), 160 / 218));

const vote = (color: string, inner: string) =>
  circle(28, 30, 26, palette.ink, { opacity: 0.16 }) + at(2, 1, roundSign(52, color, inner));
const mega = () => vote(palette.violet, sign('megaphone', 26, 26, 34));
picture('battle_mode/btn_skip.png', 56, 56, () => vote(palette.white, glyph('x-bold', 26, 26, 28, palette.rose)));
picture('battle_mode/btn_vote.png', 56, 56, () => vote(palette.leaf, glyph('heart-fill', 26, 27, 30, palette.white)));
picture('battle_mode/btn_megavote.png', 56, 56, mega);
picture('battle_mode/btn_megavote_off.png', 56, 56, () => dull(mega()));
icon('battle_mode/ic_flag_mission.png', 24, 'flag-bold', palette.smoke);
icon('battle_mode/ic_flag_mission_done.png', 24, 'flag-fill', palette.rose);
for (let width = 1; width <= 5; width++)
  picture(`battle_mode/brush_${width}.png`, 24, 24, () => circle(12, 12, 1.2 + width * 1.9, palette.ink));
picture(
  'battle_mode/artboard.png',
  216,
  58,
  () => rect(2, 5, 212, 51, 25, palette.ink, { opacity: 0.12 }) + rect(2, 2, 212, 51, 25, palette.white),
);
icon('battle_mode/ic_undo.png', 24, 'arrow-counter-clockwise-bold');
icon('battle_mode/ic_eraser.png', 24, 'eraser-fill');
icon('battle_mode/ic_clear.png', 24, 'trash-fill');
icon('battle_mode/ic_save.png', 24, 'floppy-disk-fill');

const stadium = (name?: HouseName) => {
  const banners = name
    ? spread(
        [
          [60, 132],
          [187, 112],
          [314, 132],
        ],
        (x, y) => at(x, y, shield(name), 0.44),
      )
    : spread(
        [
          [80, 60, 10],
          [290, 70, 12],
        ],
        (x, y, size) => sparkle(x, y, size),
      );
  const tint = name ? rect(0, 0, 375, 360, 0, house[name].main, { opacity: 0.18 }) : '';
  return (
    heaven(375, 360, 'day') +
    tint +
    hills(375, 360, 290) +
    ellipse(187, 330, 170, 12, palette.ink, { opacity: 0.12 }) +
    at(23, 24, building.stadium(), 0.91) +
    banners
  );
};
cloudPicture('images/battle_mode_stadium/house_stadium@1.0x.jpg', 750, 720, () => at(0, 0, stadium(), 2));
for (const name of names)
  cloudPicture(`images/battle_mode_stadium/house_stadium_${name}@1.0x.jpg`, 750, 720, () => at(0, 0, stadium(name), 2));
cloudPicture(
  'images/XP_badge.png',
  88,
  88,
  () =>
    path('M44 6L78 26V62L44 82L10 62V26Z', blend([gold.light, gold.main]), {
      stroke: gold.dark,
      'stroke-width': 5,
      'stroke-linejoin': 'round',
    }) + words(44, 56, 'XP', 32, '#5A2413'),
);
