import { readConfig } from '#/app/models/config';

interface Skill {
  name: string;
  name_th?: string;
}

/** The company's skills with their Thai names, as the home scene has read them last. */
function companySkills(): readonly Skill[] {
  try {
    return JSON.parse(readConfig('companySkills')?.valuestring || '[]');
  } catch {
    return [];
  }
}

export interface Endorsement {
  name: string;
  value: number;
}

/** What colleagues praise most comes first; of equal ones the latest. */
export function endorsementsOf(
  endorsed: Readonly<Record<string, number>>,
  language: string,
  skills = language === 'th' ? companySkills() : [],
): Endorsement[] {
  return Object.entries(endorsed)
    .toReversed()
    .toSorted(([, a], [, b]) => b - a)
    .map(([name, value]) => ({ name: skills.find((skill) => skill.name === name)?.name_th ?? name, value }));
}
