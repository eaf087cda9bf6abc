/** The badges of the five achievement tracks: square tiles of 132 x 132, whose corners the app rounds. */
import { bronze, palette as c, darker, gold, lighter, silver } from '#/shared/style/palette';
import { at, circle, ellipse, emoji, gradient, path, rect, star } from '../kit/svg';

/** the symbols on the six badges of each track, from the easiest to the hardest */
export const tracks = {
  knowledge: ['#3A7BEA', 'open-book', 'pencil', 'light-bulb', 'books', 'telescope', 'graduation-cap'],
  initiative: ['#F2704A', 'seedling', 'kite', 'compass', 'bullseye', 'rocket', 'glowing-star'],
  contributor: [
    '#E0489A',
    'love-letter',
    'wrapped-gift',
    'clapping-hands',
    'handshake',
    'heart-with-ribbon',
    'gem-stone',
  ],
  leadership: ['#7350EE', 'triangular-flag', 'megaphone', 'chess-pawn', 'snow-capped-mountain', 'eagle', 'crown'],
  health: ['#2FA572', 'running-shoe', 'droplet', 'red-apple', 'bicycle', 'lotus', 'trophy'],
} as const;
export type Track = keyof typeof tracks;

/** a medal on the track's colour; metal and stars tell the level, 1 to 6 */
export const trackBadge = (track: Track, level: number) => {
  const [color, ...signs] = tracks[track];
  const metal = [bronze, silver, gold][Math.ceil(level / 2) - 1] ?? gold;
  const ray = (i: number) => at(66, 56, path('M0 0L-9 -110H9Z', c.white, { opacity: 0.1 }), 1, i * 30 + 15);
  const laurel = (side: 1 | -1) =>
    [0, 1, 2, 3, 4]
      .map((i) => {
        const turn = 150 - i * 26;
        const [x, y] = [Math.sin((turn * Math.PI) / 180) * 49 * side, -Math.cos((turn * Math.PI) / 180) * 49];
        return at(66 + x, 56 + y, ellipse(0, 0, 4.4, 9.5, gold.light), 1, (turn - 62) * side);
      })
      .join('');
  return (
    rect(0, 0, 132, 132, 0, gradient([lighter(color, 0.22), color, darker(color, 0.16)])) +
    Array.from({ length: 12 }, (_, i) => ray(i)).join('') +
    (level > 5 ? laurel(1) + laurel(-1) : '') +
    circle(66, 60, 42, darker(color, 0.45), { opacity: 0.35 }) +
    circle(66, 56, 42, gradient([metal.light, metal.main, metal.dark])) +
    circle(66, 56, 34, metal.deep, { opacity: 0.55 }) +
    circle(66, 57, 33, gradient(['#FFFFFF', lighter(color, 0.72)])) +
    emoji(signs[level - 1] ?? 'star', 66, 57, 42) +
    ellipse(46, 28, 13, 5, c.white, { opacity: 0.5, transform: 'rotate(-36 46 28)' }) +
    Array.from({ length: level }, (_, i) => star(66 + (i - (level - 1) / 2) * 16, 115, 6.4, c.white)).join('')
  );
};
