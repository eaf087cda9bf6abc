import type { ShownTone } from '#/shared/writing/tone';
import { getRatingDescriptions } from './skillLevels';

export interface SkillItem {
  name: string;
  score: number;
}

interface Writing {
  powerSkill: readonly SkillItem[];
  toneAnalyse: readonly ShownTone[];
  powerSkillLoading: boolean;
}

/**
 * What stands below the skill: the language model's explanation, else the fixed words for the level
 * (English and Thai), or "waiting" while the explanation is under way.
 */
export function skillDescription({ powerSkill, toneAnalyse, powerSkillLoading }: Writing) {
  const [skill] = powerSkill;
  if (!skill || powerSkill.length > 1) return undefined;
  const level = Math.round(skill.score);
  if (!(level > 0)) return undefined;
  const [tone] = toneAnalyse;
  if (tone?.explanation) return [tone.explanation, tone.explanation] as const;
  const fixed = getRatingDescriptions(skill.name, level);
  return powerSkillLoading && (tone?.messageTone || !fixed) ? 'waiting' : fixed;
}
