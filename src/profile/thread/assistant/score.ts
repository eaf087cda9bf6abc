import { numberOr } from '#/shared/records/numberOr';
import { signal } from '#/shared/style/palette';
import { OpenAIReplyInsights } from '#/shared/writing/assistants';
import type { ReplyInsights } from '../thread';

const usable = (answer: ReplyInsights | false): answer is ReplyInsights =>
  answer !== false && numberOr(undefined, answer.TotalRES) !== undefined;

/** Requests the score of a reply. Tries twice, because the model's response can't always be parsed. */
export async function scoreReply(prompt: string): Promise<ReplyInsights | undefined> {
  for (let tries = 0; tries < 2; tries++) {
    const answer = await OpenAIReplyInsights(prompt);
    if (usable(answer)) return answer;
  }
  return undefined;
}

const bands = [
  [0, 50, signal.red],
  [51, 79, signal.amber],
  [80, 100, signal.green],
] as const;

export const scoreColor = (score: number): string =>
  bands.find(([from, to]) => score >= from && score <= to)?.[2] ?? 'rgba(0, 0, 0, 0.1)';
