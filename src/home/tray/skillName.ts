import { useTextLanguage } from '#/shared/common/Text';
import { nameIn } from '#/shared/language/nameIn';
import type { Skill } from './records';

type Named = Pick<Skill, 'name' | 'name_th' | 'names'>;

/** What a skill is called in the user's language, as far as the company has named it there. */
export function useSkillName(): (skill: Named) => string {
  const language = useTextLanguage();
  return (skill) => nameIn(skill, language);
}
