import type { Person } from '#/shared/people';

export type Mentioned = Pick<Person, 'email' | 'firstname'>;

/** Returns the search text after the last "@"; undefined without one. */
export function mentionKeyword(text: string): string | undefined {
  return text
    .match(/@[\p{L}\p{M}\p{N}_-]*/gu)
    ?.at(-1)
    ?.slice(1);
}

/** Replaces the last "@", and what was typed after it, with a name. */
export const completeMention = (text: string, { firstname }: Mentioned): string =>
  text.replace(/@[^@\s]* ?(?=[^@]*$)/, () => `@${firstname} `);

/** Returns the people whose names are still in the text, each once. */
export function mentionedPeople(text: string, chosen: readonly Mentioned[]): Mentioned[] {
  const named = chosen.filter(({ firstname }) => text.includes(`@${firstname}`));
  return [...new Map(named.map((person) => [person.email, person])).values()];
}

/** Where an "@" opens the suggestions. Some texts contain e-mail addresses. */
type TriggerLocation = 'anywhere' | 'new-word-only';

/** Whether suggestions are shown after a change of the text: from an "@" to the next space. */
export function tracks(text: string, before: boolean, location: TriggerLocation = 'anywhere'): boolean {
  if (text.endsWith('@')) return location === 'anywhere' || /(?:^|\s)@$/.test(text);
  return before && text !== '' && !text.endsWith(' ');
}
