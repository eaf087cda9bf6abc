import type { CoreValue } from '#/shared/company';
import { OpenAIValueAlignmentScore } from '#/shared/writing/assistants';

const GOOD = 5;

const removeTag = (name: string) => name.replace(/^#/, '').replaceAll(':', '');

function promptOf(reason: string, values: readonly CoreValue[]): string {
  const list = values.map(
    ({ name, description }, index) =>
      `(core_value_ID = ${index}) "${removeTag(name)}"${description ? ` (${description})` : ''}`,
  );
  return (
    'Evaluate the following peer recognition on how aligned it is to the core value ' +
    `${list.join(' and ')} with a rating out of 10. Provide a low score if the recognition lacks details and doesn't ` +
    `clearly provide context or align with the core value. Recognition: "${reason}"  ` +
    'Only respond with a JSON object {"{core_value_ID}": {"rating": Integer}}'
  );
}

/** Whether a language model finds that the reason matches at least one of the values. False if it does not respond. */
export async function isAligned(reason: string, values: readonly CoreValue[]): Promise<boolean> {
  if (values.length === 0) return false;
  const ratings: unknown = await OpenAIValueAlignmentScore(promptOf(reason, values));
  return Object.values(ratings || {}).some((one: { rating?: unknown } | null) => Number(one?.rating) > GOOD);
}
