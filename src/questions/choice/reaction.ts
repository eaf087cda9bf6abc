import { checkInId } from '#/shared/questions/checkIn';

/** How much the chosen answer pleases the character. Weights may be stored as text. */
const weightAt = (weights: readonly unknown[], index: number): number => Number.parseInt(String(weights[index]), 10);

const isGoodAnswer = (questId: unknown, weight: number) => (questId === checkInId ? weight >= 2 : weight === 1);

interface Answer {
  questId: unknown;
  weights: readonly unknown[];
  index: number;
}

/** Among many answers the character is pleased with a good one, unless the question rates some even higher. */
export function pleasesAmongMany({ questId, weights, index }: Answer): boolean {
  const rated = questId !== checkInId && weights.some((_, at) => weightAt(weights, at) > 1);
  return !rated && isGoodAnswer(questId, weightAt(weights, index));
}

export const pleasesAmongTwo = ({ weights, index }: Answer): boolean => weightAt(weights, index) === 1;

/** A good answer is enjoyed for a second more. */
export const pauseAmongMany = ({ questId, weights, index }: Answer): number =>
  isGoodAnswer(questId, weightAt(weights, index)) ? 2000 : 1000;
