import type { UserRow } from '#/app/models';
import { textOr } from '#/shared/records/textOr';

const fields = [
  'ambassadorship',
  'company_alignment',
  'feedback',
  'happiness',
  'introspection',
  'personal_growth',
  'recognition',
  'relationship_with_colleagues',
  'relationship_with_managers',
  'satisfaction',
  'wellness',
] as const satisfies readonly (keyof UserRow)[];

export type Category = (typeof fields)[number];

/** Returns the category of a question. Records spell the one about managers in two ways. */
export function categoryOf(name: string | null | undefined): Category | undefined {
  const field = textOr('', name)
    .toLowerCase()
    .replaceAll(' ', '_')
    .replace(/manager$/, 'managers');
  return fields.find((known) => known === field);
}
