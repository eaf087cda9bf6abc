import type { Feature } from '../feature';
import { bank } from '../questions/bank';
import type { Text } from '../questions/question';

const codes = ['en', 'th', 'ms', 'pt-br'];

const phrases = (): Text[] =>
  [...bank.values()].flatMap(({ question }) => [question.ask, ...('answers' in question ? question.answers : [])]);

/** A phrase book in place of a translator: it knows the company's own texts, and marks any other with the language. */
function translate(text: string, target: string): string {
  const known = phrases().find((phrase) => phrase.includes(text.trim()));
  return known?.[codes.indexOf(target)] ?? `[${target}] ${text}`;
}

export const translation: Feature = {
  name: 'translation',
  reactions(on) {
    on.onCall('POST', 'language/translate/v2', ({ body }) =>
      typeof body.q === 'string' && codes.includes(body.target)
        ? { json: { data: { translations: [{ translatedText: translate(body.q, body.target) }] } } }
        : { status: 400, json: { error: { message: 'Send q, a text, and target, a language code' } } },
    );
  },
};
