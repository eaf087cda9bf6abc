import { checkInId } from '#/shared/questions/checkIn';

/** Weight of an answer: the higher, the better. Weights may be stored as text. */
const weightAt = (weights: readonly unknown[], index: number): number => Number.parseInt(String(weights[index]), 10);

const isGoodAnswer = (questId: unknown, weight: number) => (questId === checkInId ? weight >= 2 : weight === 1);

interface Answer {
  questId: unknown;
  weights: readonly unknown[];
  index: number;
}

/**
 * Whether the character is pleased with an answer to a question that has many. Weights above 1 mean that the answers are
 * a scale, such as 1 to 5. There it is pleased only at the check-in.
 */
export function pleasesAmongMany({ questId, weights, index }: Answer): boolean {
  const rated = questId !== checkInId && weights.some((_, at) => weightAt(weights, at) > 1);
  return !rated && isGoodAnswer(questId, weightAt(weights, index));
}

export const pleasesAmongTwo = ({ weights, index }: Answer): boolean => weightAt(weights, index) === 1;

/** Milliseconds until the next page. A good answer gets one second more. */
export const pauseAmongMany = ({ questId, weights, index }: Answer): number =>
  isGoodAnswer(questId, weightAt(weights, index)) ? 2000 : 1000;
