/** A person's short name in lists and threads: the first name and the initials of the last name. */
export function ShowName(firstname: string, lastname?: string | null): string {
  if (!lastname) return firstname;
  const initials = lastname.split(' ').map((word) => /^./su.exec(word)?.[0]);
  return `${firstname} ${initials.join('')}`;
}
