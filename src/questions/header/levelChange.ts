/** What shows while a level changes. */
export interface LevelShow {
  /** Raised, the badge stands in the middle of the ring, twice its size. */
  raised?: boolean;
  /** The badge shows the new level. */
  changed?: boolean;
  burst?: 'up' | 'down' | null;
}

type Step = readonly [at: number, show: LevelShow];

/** The badge rises, becomes the new one and returns to its place. */
export const levelChange: Record<'up' | 'down', readonly Step[]> = {
  up: [
    [5000, { raised: true }],
    [6200, { changed: true, burst: 'up' }],
    [7200, { burst: null }],
    [8200, { raised: false }],
  ],
  down: [
    [5000, { raised: true }],
    [6000, { changed: true }],
    [7200, { raised: false }],
    [7400, { burst: 'down' }],
    [8400, { burst: null }],
  ],
};

const RISE = 600;
const RETURN = 100;
export const moveTime = (raised: boolean | undefined) => (raised ? RISE : RETURN);
