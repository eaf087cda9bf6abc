/** The home of a house in the village, which grows with its level; 424 x 506, standing on y = 488. */
import { darker, gold, house, type HouseName, palette as c } from '../../src/shared/style/palette';
import { at, blend, circle, ellipse, path, rect, sparkle, spread, star } from '../kit/svg';
import { door, pennant, wall, win } from './buildings';
import { beast } from './beasts';

const looks = {
  leonos: { wall: '#FFE7B8', roof: ['#F59A2B', '#C65D12'], field: '#7A3B1E', peak: 64 },
  corvus: { wall: '#F3D3DA', roof: ['#D3203F', '#7C0F28'], field: house.corvus.main, peak: 104 },
  delphinus: { wall: '#D6EEFF', roof: ['#3FA9F5', '#0A62B5'], field: '#0F4E9E', peak: 84 },
};

/** a roof whose eaves are `w` wide at `x, y`: flat for lions, pointed for ravens, a dome for dolphins */
const roof = (name: HouseName, x: number, y: number, w: number, h: number) => {
  const [left, right] = [x - w / 2, x + w / 2];
  const tiles = blend(looks[name].roof);
  const shapes = {
    leonos: () =>
      path(`M${left - 8} ${y}L${x - w * 0.3} ${y - h * 0.72}H${x + w * 0.3}L${right + 8} ${y}Z`, tiles) +
      rect(x - w * 0.33, y - h * 0.78, w * 0.66, 10, 5, house.leonos.hi),
    corvus: () =>
      path(
        `M${left - 6} ${y}Q${x - w * 0.12} ${y - h * 0.45} ${x} ${y - h * 1.22}Q${x + w * 0.12} ${y - h * 0.45} ${right + 6} ${y}Z`,
        tiles,
      ),
    delphinus: () => {
      const rise = `${left - 8} ${y - h * 0.55} ${x - w * 0.2} ${y - h * 0.62} ${x} ${y - h}`;
      return path(
        `M${left} ${y}C${rise}C${x + w * 0.2} ${y - h * 0.62} ${right + 8} ${y - h * 0.55} ${right} ${y}Z`,
        tiles,
      );
    },
  };
  return shapes[name]();
};

/** what each level adds in front of the last */
const additions = (name: HouseName): [level: number, piece: () => string][] => {
  const { main, light } = house[name];
  const banner = (x: number) =>
    path(`M${x - 15} 288H${x + 15}V352L${x} 340L${x - 15} 352Z`, main) + star(x, 312, 9, gold.light);
  const lantern = (x: number) =>
    rect(x - 3, 424, 6, 62, 3, '#4B3F7E') +
    rect(x - 11, 400, 22, 28, 7, '#FFF3B8') +
    rect(x - 14, 396, 28, 7, 3, '#4B3F7E');
  const statue = (x: number) => rect(x - 20, 462, 40, 26, 4, '#CFC6F3') + at(x, 442, beast[name](), 0.42);
  return [
    [5, () => lantern(158) + lantern(266)],
    [6, () => banner(70) + banner(354)],
    [7, () => statue(36) + statue(388)],
    [8, () => rect(92, 262, 240, 13, 6, gold.light) + rect(150, 478, 124, 11, 5, gold.main)],
    [9, () => pennant(120, 170, light, 0.8) + pennant(304, 170, light, 0.8)],
    [
      10,
      () =>
        path('M180 204L172 164L194 180L212 152L230 180L252 164L244 204Z', blend([gold.hi, gold.main]), {
          stroke: gold.dark,
          'stroke-width': 3,
        }) +
        spread(
          [
            [60, 180, 14],
            [366, 176, 14],
            [150, 120, 10],
            [276, 124, 10],
          ],
          (x, y, size) => sparkle(x, y, size, gold.hi),
        ),
    ],
  ];
};

export const home = (name: HouseName, level = 3) => {
  const look = looks[name];
  const wing = (x: number) =>
    wall(x - 44, 250, 88, 238, darker(look.wall, 0.05), 5) +
    roof(name, x, 256, 96, 96) +
    win(x - 17, 286, 34, 54) +
    win(x - 17, 372, 34, 54) +
    pennant(x, 250 - look.peak, house[name].main, 0.62);
  const tower = () => wall(164, 120, 96, 170, look.wall) + roof(name, 212, 126, 112, 92) + win(195, 148, 34, 44);
  const bush = (x: number) =>
    circle(x - 10, 474, 16, '#4FAE58') + circle(x + 10, 476, 14, '#6FC35C') + circle(x - 2, 468, 4, c.rose);
  const grown = additions(name).filter(([from]) => level >= from);
  return (
    ellipse(212, 488, 200, 15, c.ink, { opacity: 0.18 }) +
    (level > 1 ? wing(70) : '') +
    (level > 2 ? wing(354) : '') +
    wall(102, 262, 220, 226, look.wall, 6) +
    (level > 3 ? tower() : '') +
    roof(name, 212, 270, 244, 132) +
    rect(92, 262, 240, 13, 6, c.white) +
    win(122, 330, 40, 66) +
    win(262, 330, 40, 66) +
    door(212, 72, 108, look.roof[1] ?? c.ink, 488) +
    rect(150, 478, 124, 11, 5, '#EDE7FB') +
    grown.map(([, piece]) => piece()).join('') +
    circle(212, 250, 55, gold.main) +
    circle(212, 250, 48, look.field) +
    at(212, 249, beast[name](), 0.78) +
    bush(112) +
    bush(312)
  );
};
