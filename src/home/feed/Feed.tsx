import type { SceneProps } from '#/app/router';
import type { Stored } from '#/shared/records/database';

interface Props {
  visit: number;
  /** What a scene handed back when it closed. */
  returned: SceneProps<'quizend'>;
  openCard: (card: Stored | string) => void;
}

/** The company's cards, newest first, below the power-ups and the summary of recent recognition. */
export function Feed(_: Props) {
  return null;
}
