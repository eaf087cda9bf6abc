/** The rewards store and the gift shop. */
import { celebration, spend } from '../films/sending';
import { palette } from '../../src/shared/style/palette';
import { cloudPicture, film, picture } from '../kit/catalogue';
import { at, blend, circle, cloud, rect, sign, spread } from '../kit/svg';
import { building } from '../pieces/buildings';

const pages: [string, [string, string], string[]][] = [
  ['redeemed', ['#00A7BE', '#7C5AE6'], ['ticket', 'party-popper', 'wrapped-gift']],
  ['giftshop', ['#FF8FAB', '#FFD0A8'], ['wrapped-gift', 'ribbon', 'teddy-bear']],
  ['store', ['#5C3EEB', '#B79BFF'], ['shopping-bags', 'headphone', 'hot-beverage']],
];
for (const [name, colors, things] of pages)
  picture(
    `rewards/bg_${name}.png`,
    375,
    812,
    () =>
      rect(0, 0, 375, 812, 0, blend(colors)) +
      spread(
        [
          [60, 90, 0.7],
          [320, 150, 0.8],
          [80, 330, 0.6],
          [340, 420, 0.7],
        ],
        (x, y, size) => cloud(x, y, size, palette.white, { opacity: 0.22 }),
      ) +
      things.map((what, i) => `<g opacity=".22">${sign(what, 70 + i * 118, 560 + (i % 2) * 70, 92)}</g>`).join('') +
      (name === 'giftshop' ? at(88, 612, building.gift(), 0.55) : ''),
  );

/** what the demo company offers */
const offers: Record<string, [string, string]> = {
  coffee: ['hot-beverage', '#FFE3C9'],
  cinema: ['clapper-board', '#D6EBFF'],
  lunch: ['bento-box', '#FFE0E8'],
  headphones: ['headphone', '#E6DFFB'],
  books: ['books', '#FFF1BF'],
  massage: ['person-getting-massage', '#D9F3EE'],
  plant: ['potted-plant', '#E2F3D5'],
  spa: ['lotion-bottle', '#D9F3EE'],
  trip: ['airplane', '#D6EBFF'],
  dayoff: ['beach-with-umbrella', '#FFF1BF'],
  voucher: ['shopping-bags', '#FFE0E8'],
  cake: ['birthday-cake', '#E6DFFB'],
};
for (const [name, [what, ground]] of Object.entries(offers))
  cloudPicture(
    `images/rewards/${name}.png`,
    360,
    360,
    () =>
      rect(0, 0, 360, 360, 0, ground) +
      circle(180, 180, 140, palette.white, { opacity: 0.55 }) +
      sign(what, 180, 180, 200),
  );

for (const header of ['expanded', 'collapsed']) {
  film(`give-coins-${header}.json`, () => spend(`give-coins-${header}`, 50, 5));
  for (const gems of [1, 2, 3])
    film(`give-gem-${gems}-${header}.json`, () => spend(`give-gem-${gems}-${header}`, 25, gems, 'gem'));
}
film('gift-celebration.json', celebration);
