import type { PictureSource } from '#/shared/common/pictureSource';
import { type Counter, fullCharge } from '#/shared/powerUps';
import { powerupimage } from './powerupimage';

export interface CoinTile {
  counter: Counter;
  /** Coins that the power-up gives, and that a recharge costs. */
  coins: 3 | 5;
  /** Days that a full charge takes. */
  full: number;
  scene: 'powerup3coins' | 'powerup5coins';
  empty: PictureSource;
  charges: (typeof powerupimage)['ThreeCoins'];
}

export const coinTiles: Readonly<Record<Counter, CoinTile>> = {
  threecoins: {
    counter: 'threecoins',
    coins: 3,
    full: fullCharge.threecoins,
    scene: 'powerup3coins',
    empty: require('#/images/power_up/3coins1.png'),
    charges: powerupimage.ThreeCoins,
  },
  fivecoins: {
    counter: 'fivecoins',
    coins: 5,
    full: fullCharge.fivecoins,
    scene: 'powerup5coins',
    empty: require('#/images/power_up/5coins1.png'),
    charges: powerupimage.FiveCoins,
  },
};
