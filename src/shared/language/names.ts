import { textOr } from '#/shared/records/textOr';

/** Returns the first character of a name. An emoji is one character, but two code units. */
export const initialOf = (name: string | null | undefined): string => /^./su.exec(textOr('', name))?.[0] ?? '';

/** A person's short name in lists and threads: the first name and the initials of the last name. */
export function ShowName(firstname: string, lastname?: string | null): string {
  const first = textOr('', firstname);
  const last = textOr('', lastname);
  if (!last) return first;
  const initials = last.split(' ').map(initialOf);
  return `${first} ${initials.join('')}`;
}
