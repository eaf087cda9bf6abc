import type { UserRow } from '#/app/models';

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

/** The category that a question names. Records spell the managers' one in two ways. */
export function categoryOf(name: string | null | undefined): Category | undefined {
  const field = (name ?? '')
    .toLowerCase()
    .replaceAll(' ', '_')
    .replace(/manager$/, 'managers');
  return fields.find((known) => known === field);
}
