/** State of the level animation. */
export interface LevelShow {
  /** Shows the badge in the middle of the ring, twice as large. */
  raised?: boolean;
  /** The badge shows the new level. */
  changed?: boolean;
  burst?: 'up' | 'down' | null;
}

type Step = readonly [at: number, show: LevelShow];

/** Steps of the level animation, each with its milliseconds from the start. */
export const levelChange: Record<'up' | 'down', readonly Step[]> = {
  up: [
    [1000, { raised: true }],
    [2200, { changed: true, burst: 'up' }],
    [3200, { burst: null }],
    [4200, { raised: false }],
  ],
  down: [
    [1000, { raised: true }],
    [2000, { changed: true }],
    [3200, { raised: false }],
    [3400, { burst: 'down' }],
    [4400, { burst: null }],
  ],
};

const RISE_MS = 600;
const RETURN_MS = 100;
export const moveTime = (raised: boolean | undefined) => (raised ? RISE_MS : RETURN_MS);
