import type { UserRow } from '#/app/models';
import type { QuestionItem } from '#/app/store';
import { questionText } from '#/questions/page/texts';
import { inBackground } from '#/shared/inBackground';
import { OpenAICoach, OpenAIHighlightText } from '#/shared/writing/coach';
import { saveAnalysis } from '../records';

export interface Analysis {
  /** What a coach says to the answer; undefined when nobody answers. */
  advice: Promise<string | undefined>;
  /** The passages that show the skill. */
  phrases: Promise<readonly string[]>;
}

/** A language model may name passages in another form than a list of texts: those cannot be marked. */
const textsIn = (named: unknown): string[] =>
  Array.isArray(named) ? named.filter((text) => typeof text === 'string') : [];

/** Asks for both at once. The question's document gets them, however late they come. */
export function analyse(item: QuestionItem, answer: string, { firstname, language }: UserRow): Analysis {
  const asked = [questionText(item, language), answer, item.power_tag] as const;
  const advice = OpenAICoach(...asked, firstname, language);
  const phrases = OpenAIHighlightText(...asked).then((reply) => textsIn(reply && reply.highlight));
  void advice.then(
    (text) => text && inBackground(saveAnalysis(item.key, { analysis: [text] }), 'The advice was not kept'),
  );
  void phrases.then(
    (highlights) =>
      highlights.length && inBackground(saveAnalysis(item.key, { highlights }), 'The highlights were not kept'),
  );
  return { advice, phrases };
}
