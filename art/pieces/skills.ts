/** The six power skills, each with a colour and an emoji. */
import { palette as c, darker, gold, lighter, skill } from '#/shared/style/palette';
import { circle, ellipse, glyph, gradient, path } from '../kit/svg';

export type Skill = keyof typeof skill;
export const skills = Object.keys(skill) as Skill[];
const glyphs: Record<Skill, string> = {
  critical_thinking: 'lightbulb-fill',
  empathy: 'hand-heart-fill',
  self_awareness: 'flower-lotus-fill',
  leadership: 'flag-banner-fill',
  initiative_making: 'rocket-launch-fill',
  optimism: 'sun-fill',
};

export const skillEmoji = (name: Skill, size: number, color: string = skill[name]) =>
  glyph(glyphs[name], size / 2, size / 2, size, color);

/** a medal of the skill's colour on ribbons, 52 x 52 */
export const milestone = (name: Skill) => {
  const color = skill[name];
  return (
    path('M14 30L8 50L17 46L22 52L28 34Z', darker(color, 0.25)) +
    path('M38 30L44 50L35 46L30 52L24 34Z', darker(color, 0.25)) +
    circle(26, 22.5, 20, gold.dark) +
    circle(26, 21.5, 20, gradient([gold.light, gold.main])) +
    circle(26, 21.5, 15.5, gradient([lighter(color, 0.2), color])) +
    ellipse(20, 13, 6, 3, c.white, { opacity: 0.35, transform: 'rotate(-30 20 13)' }) +
    glyph(glyphs[name], 26, 21.5, 20, c.white)
  );
};
