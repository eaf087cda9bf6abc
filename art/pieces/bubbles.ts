/** Bubbles, tags and labels with words in them. */
import { palette as c, gold, lighter } from '#/shared/style/palette';
import { gradient, path, rect, words } from '../kit/svg';

const thaiMarks = /[\u0E31\u0E34-\u0E3A\u0E47-\u0E4E]/g;
const isThai = (text: string) => /[\u0E00-\u0E7F]/.test(text);
const face = (text: string, weight: number) => (isThai(text) ? { font: 'Kanit' as const, weight: 500 } : { weight });

/** the size of a speech bubble, which depends on its lines */
export const bubbleSize = (text: string): [w: number, h: number] => {
  const rows = text.split('\n');
  const longest = Math.max(...rows.map((row) => row.replace(thaiMarks, '').length));
  return [Math.max(84, Math.round(longest * (isThai(text) ? 7.4 : 6.9) + 24)), 22 + rows.length * 16];
};
/** `tail` is the corner with the pointer. The left one points up, because a friend's second bubble is below its face */
export const say = (text: string, tail: 'left' | 'right') => {
  const [w, h] = bubbleSize(text);
  const foot = h - 12;
  const rows = text.split('\n');
  const size = isThai(text) ? 13.5 : 13;
  const [right, left, tip] = tail === 'left' ? [40, 24, 15] : [w - 24, w - 40, w - 15];
  const point = `H${right}Q${(right + tip) / 2} ${foot + 9} ${tip} ${h - 2}Q${(left + tip) / 2} ${foot + 7} ${left} ${foot}`;
  const outline = `M16 2H${w - 16}A14 14 0 0 1 ${w - 2} 16V${foot - 14}A14 14 0 0 1 ${w - 16} ${foot}${point}H16A14 14 0 0 1 2 ${foot - 14}V16A14 14 0 0 1 16 2Z`;
  const upwards = tail === 'left';
  const turned = (dy: number) => (upwards ? `translate(0 ${h + dy}) scale(1 -1)` : `translate(0 ${dy})`);
  const middle = upwards ? h - 3 - foot / 2 : foot / 2 + 1;
  const y = (i: number) => middle + 4.6 + (i - (rows.length - 1) / 2) * (size + 3);
  return (
    path(outline, c.ink, { opacity: 0.12, transform: turned(upwards ? 0 : 2) }) +
    path(outline, c.white, { transform: turned(upwards ? -2 : 0) }) +
    rows.map((row, i) => words(w / 2, y(i), row, size, c.ink, face(row, 900))).join('')
  );
};

/** a pill with a word */
export const tag = (text: string, w: number, h: number, color: string, size = h * 0.62) =>
  rect(0.5, 0.5, w - 1, h - 1, h / 2 - 0.5, gradient([lighter(color, 0.14), color])) +
  words(w / 2, h / 2 + size * 0.36, text, size, c.white, face(text, 700));

/** a ribbon folded over the corner of a card, 82 x 38 */
export const ribbonTag = (text: string) =>
  path('M4 30L10 37V30Z', gold.deep) +
  path('M4 4H78L68 17L78 30H4Z', gradient(['#FF8FAB', c.rose])) +
  path('M4 4H78L76.500 6H4Z', c.white, { opacity: 0.35 }) +
  words(37, 21.5, text, 13, c.white);
