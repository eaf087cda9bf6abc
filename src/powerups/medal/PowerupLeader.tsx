import type { SceneProps } from '#/app/router';
import { Scene } from '#/shared/scene/Scene';
import { countUse } from '#/shared/user/countUse';
import { MedalForm } from './MedalForm';

/** The leaders' power-up: medals for a colleague. */
export class PowerupLeader extends Scene<SceneProps<'powerupleader'>> {
  protected override opened(): void {
    countUse('PowerupLeader');
  }

  override render() {
    const { arrHashTag = [] } = this.props;
    return <MedalForm values={arrHashTag} onClose={() => this.close()} />;
  }
}
