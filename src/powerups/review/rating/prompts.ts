import { alphabetically } from '#/app/sorting';
import type { CoreValue } from '#/shared/company';
import type { Aspect } from './aspects';

export interface Example {
  /** First name of the reviewed person. */
  name: string;
  /** Name of the chosen level, always in English. */
  rating: string;
  text: string;
}

/** Returns the prompt that asks how well an example supports its rating. */
export const checkPrompt = ({ asks }: Aspect, { name, rating, text }: Example): string =>
  `${[
    `${asks.task}"${asks.question(name)}"`,
    '',
    `Rating given: ${rating}.`,
    '',
    `${asks.example}"${text}"`,
    '',
    'Evaluate the example based on the following cases:',
    '0: Irrelevant response or no clear examples.',
    '1: Example contradicts the rating given.',
    '2: Example lacks detail.',
    '3: Example has some detail.',
    '4: Example is clear, specific and detailed.',
    '',
    "If the response isn't in English, translate it (silently) and then evaluate it but do not respond with a copy of the translation.",
    '',
    'Strictly respond as a JSON object [{"case": Integer}]',
  ].join('\n')}${asks.end}`;

export interface Background {
  /** Names of the teams. */
  team: string;
  managersTeam: string;
  values: readonly CoreValue[];
}

/** Lists the values in the order of their keys. */
const valuesText = (values: readonly CoreValue[]): string =>
  values
    .toSorted((a, b) => alphabetically(a.key, b.key))
    .map(({ name, description }) => (description ? `${name} (${description})` : name))
    .join(', ');

/** Returns the prompt that asks for a better wording of an example. */
export const suggestionPrompt = (
  { kind, asks }: Aspect,
  { name, rating, text }: Example,
  { team, managersTeam, values }: Background,
): string =>
  [
    `Improve the following performance feedback based on the question "${asks.question(name)}" that supports the "${rating}" rating to be more specific (${asks.details}): "${text}"`,
    '',
    'Use this information for context if team names are descriptive enough:',
    `- ${name} is on the "${team}" team`,
    `- ${name}'s manager is on the "${managersTeam}" team`,
    ...(kind === 'culture' ? [`- Company values: ${valuesText(values)}`] : []),
    '',
    '[Response must be 1 short, concise sentence with 25 words max in simple language. Build on current feedback if possible. No fluff or frills. Do not assume pronouns. Wrap placeholder text and numbers in square brackets. No quotation marks.]',
  ].join('\n');
