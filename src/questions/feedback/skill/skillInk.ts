import { type PowerSkillKey, powerSkills } from '#/shared/powerSkills';
import { darker } from '#/shared/style/palette';

/** Skills whose colour is too bright for text on white. */
const bright = new Set<PowerSkillKey>(['ps_optimism', 'ps_initiative_making']);

/** Text colour of a skill. */
export const skillInk = (skill: PowerSkillKey): string => {
  const { colour } = powerSkills[skill];
  return bright.has(skill) ? darker(colour, 0.4) : colour;
};
