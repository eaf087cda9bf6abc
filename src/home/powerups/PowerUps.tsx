import type { SceneProps } from '#/app/router';

export interface PowerUpsProps {
  /** Grows with each look at the scene: the tiles are read anew. */
  visit: number;
  /** What a power-up handed back when it closed. */
  returned: SceneProps<'quizend'>;
  /** The list has been scrolled away from the tiles; they play again when it is back. */
  away: boolean;
  /** Loads the feed from its newest card. */
  reload: () => void;
}

/** The power-ups that the user can give to somebody, above the feed. */
export function PowerUps(_: PowerUpsProps) {
  return null;
}
