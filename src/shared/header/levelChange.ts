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

const RISE = 600;
const RETURN = 100;
export const moveTime = (raised: boolean | undefined) => (raised ? RISE : RETURN);
