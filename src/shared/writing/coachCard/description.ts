import type { Meters } from '../meters';
import { getRatingDescriptions } from './skillLevels';

/**
 * Returns the text below the skill: the language model's explanation, else the description of the level (English and
 * Thai), or "waiting" while the explanation is loading.
 */
export function skillDescription({ powerSkill, toneAnalyse, powerSkillLoading }: Omit<Meters, 'effort'>) {
  const [skill] = powerSkill;
  if (!skill || powerSkill.length > 1) return undefined;
  const level = Math.round(skill.score);
  if (!(level > 0)) return undefined;
  const [tone] = toneAnalyse;
  if (tone?.explanation) return [tone.explanation, tone.explanation] as const;
  const fixed = getRatingDescriptions(skill.name, level);
  return powerSkillLoading && (tone?.messageTone || !fixed) ? 'waiting' : fixed;
}
