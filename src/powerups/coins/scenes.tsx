import type { SceneProps } from '#/app/router';
import { Scene } from '#/shared/scene/Scene';
import { countUse } from '#/shared/user/countUse';
import { CoinForm, type Sent } from './CoinForm';
import { fiveCoins, type Kind, threeCoins } from './kinds';

/** A coin power-up. After sending, it returns props that update the tile and the figures of the home scene. */
abstract class CoinPowerUp extends Scene<SceneProps<'powerup3coins'>> {
  protected abstract readonly kind: Kind;

  protected override opened(): void {
    countUse(this.kind.event);
  }

  private readonly leave = () => this.close();

  private readonly sent = ({ isSuper, aligned }: Sent) => {
    const { counter } = this.kind;
    this.close({
      [counter]: isSuper ? 2 : 1,
      [`${counter}2`]: Math.random(),
      refresh: Math.random(),
      summary_recognition: { total: true, hashtag: aligned },
    });
  };

  override render() {
    const { arrHashTag = [] } = this.props;
    const { kind, leave, sent } = this;
    return <CoinForm kind={kind} values={arrHashTag} onClose={leave} onSent={sent} />;
  }
}

export class Powerup3Coins extends CoinPowerUp {
  protected readonly kind = threeCoins;
}

export class Powerup5Coins extends CoinPowerUp {
  protected readonly kind = fiveCoins;
}
