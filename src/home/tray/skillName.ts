import { useTextLanguage } from '#/shared/common/Text';
import { nameIn } from '#/shared/language/nameIn';
import type { Skill } from './records';

type Named = Pick<Skill, 'name' | 'name_th' | 'names'>;

/** Returns a function that names a skill in the user's language, if the company has translated it. */
export function useSkillName(): (skill: Named) => string {
  const language = useTextLanguage();
  return (skill) => nameIn(skill, language);
}
