import { StyleSheet, View } from 'react-native';
import type { SceneProps } from '#/app/router';
import { isMotionEnabled } from '#/shared/common/useMotionEnabled';
import { Congratulation } from '#/shared/congratulation/Congratulation';
import { coin, gem, type Kind } from '#/shared/congratulation/kinds';
import { pointsOf } from '#/shared/questions/award';
import { Scene } from '#/shared/scene/Scene';
import { currentUser } from '#/shared/user';
import { changeShownBalance } from '#/shared/user/balances';

/**
 * Shows an award that the user has received. The home scene has subtracted it from the displayed balance. This scene
 * adds it back once: when the user takes it, or when the scene closes.
 */
abstract class AwardScene extends Scene<SceneProps<'quiz5'>> {
  protected abstract readonly kind: Kind;
  private counted = false;

  private readonly count = () => {
    if (this.counted || !currentUser()) return;
    this.counted = true;
    changeShownBalance(this.kind.balance, pointsOf(this.props.value.point) ?? 0);
  };

  protected override closed(): void {
    this.count();
  }

  override render() {
    return (
      <View style={styles.scene}>
        <Congratulation
          kind={this.kind}
          card={this.props.value}
          // Without animations, a still frame shows at once.
          onTake={() => this.after(isMotionEnabled() ? 1500 : 0, this.count)}
          onDone={() => this.close()}
        />
      </View>
    );
  }
}

export class CongratulationGem extends AwardScene {
  protected readonly kind = gem;
}

export class CongratulationCoin extends AwardScene {
  protected readonly kind = coin;
}

const styles = StyleSheet.create({ scene: { flex: 1, backgroundColor: '#000000' } });
