import type { PictureSource } from '#/shared/common/sharpest';
import { powerupimage } from './powerupimage';

/** The two coin power-ups, by their counters in the user's record. */
export type Counter = 'threecoins' | 'fivecoins';

export interface CoinTile {
  counter: Counter;
  /** What it gives, and what it costs to recharge. */
  coins: 3 | 5;
  /** Days until it can be used again. */
  full: number;
  scene: 'powerup3coins' | 'powerup5coins';
  empty: PictureSource;
  charges: (typeof powerupimage)['ThreeCoins'];
}

export const coinTiles: Readonly<Record<Counter, CoinTile>> = {
  threecoins: {
    counter: 'threecoins',
    coins: 3,
    full: 7,
    scene: 'powerup3coins',
    empty: require('#/images/power_up/3coins1.png'),
    charges: powerupimage.ThreeCoins,
  },
  fivecoins: {
    counter: 'fivecoins',
    coins: 5,
    full: 14,
    scene: 'powerup5coins',
    empty: require('#/images/power_up/5coins1.png'),
    charges: powerupimage.FiveCoins,
  },
};
