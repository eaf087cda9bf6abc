import { open } from '#/app/router';
import { analytics } from '#/shared/device/analytics';
import { sounds } from '#/shared/device/sounds';
import { houseOf } from '#/shared/houses';
import { inBackground } from '#/shared/inBackground';
import { Scene } from '#/shared/scene/Scene';
import { currentUser } from '#/shared/user';
import { HousePage } from './HousePage';
import { markVisited } from './markVisited';

const DOOR = 200;

interface Props {
  house_id?: string;
  no_sound?: boolean;
}

/** The page of one house. An unknown key opens the village. */
export class HousesScreen extends Scene<Props> {
  private readonly house = houseOf(this.props.house_id);

  protected override opened(): void {
    const { house } = this;
    if (!house) return this.leave();
    const sound = house.entrance;
    if (this.props.no_sound === undefined) this.after(DOOR, () => sounds.play(sound, { volume: 0.5 }));
    this.whileOpen(() => sounds.stop(sound));
    const { company, email, house_id } = currentUser() ?? {};
    if (company && house_id) {
      inBackground(markVisited(company, house_id), 'The visit was not stored');
    }
    analytics.event('Houses', { company, user: email, page: 'Houses' });
  }

  protected override onBack(): boolean {
    this.leave();
    return true;
  }

  private readonly leave = (): void => open('village');

  override render() {
    return this.house && <HousePage house={this.house} onClose={this.leave} />;
  }
}
