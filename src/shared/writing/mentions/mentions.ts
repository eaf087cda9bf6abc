import type { Person } from '#/shared/people';

export type Mentioned = Pick<Person, 'email' | 'firstname'>;

/** The word after the last "@", as far as it can be searched; undefined without one. */
export function mentionKeyword(text: string): string | undefined {
  return text
    .match(/@[\p{L}\p{M}\p{N}_-]*/gu)
    ?.at(-1)
    ?.slice(1);
}

/** Puts a name in the place of the last "@" and what was typed behind it. */
export const completeMention = (text: string, { firstname }: Mentioned): string =>
  text.replace(/@[^@\s]* ?(?=[^@]*$)/, () => `@${firstname} `);

/** Those whose name still stands in the text, each once. */
export function mentionedPeople(text: string, chosen: readonly Mentioned[]): Mentioned[] {
  const named = chosen.filter(({ firstname }) => text.includes(`@${firstname}`));
  return [...new Map(named.map((person) => [person.email, person])).values()];
}

/** Where an "@" asks for suggestions: some texts hold mail addresses. */
type TriggerLocation = 'anywhere' | 'new-word-only';

/** Whether the suggestions show after a change of the text: from an "@" on, until a blank or the end of the text. */
export function tracks(text: string, before: boolean, location: TriggerLocation = 'anywhere'): boolean {
  if (text.endsWith('@')) return location === 'anywhere' || /(?:^|\s)@$/.test(text);
  return before && text !== '' && !text.endsWith(' ');
}
