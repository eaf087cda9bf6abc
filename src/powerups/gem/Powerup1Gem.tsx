import type { SceneProps } from '#/app/router';
import { Scene } from '#/shared/scene/Scene';
import { countUse } from '#/shared/user/countUse';
import { GemForm } from './GemForm';

/** A manager's power-up: gems for several people at once. */
export class Powerup1Gem extends Scene<SceneProps<'powerup1gem'>> {
  protected override opened(): void {
    countUse('Powerup1Gem');
  }

  override render() {
    const { arrHashTag = [] } = this.props;
    return (
      <GemForm
        values={arrHashTag}
        onClose={() => this.close()}
        onSent={() => this.close({ onegem: true, refresh: Math.random() })}
      />
    );
  }
}
