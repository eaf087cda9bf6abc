import type { SceneProps } from '#/app/router';
import { PhoneSigns } from '#/shared/common/PhoneSigns';
import { Scene } from '#/shared/scene/Scene';
import { Openings } from './Openings';
import { ProfilePage } from './ProfilePage';

/** The page of anybody in the company, the user included. */
export class ProfileViewScreen extends Scene<SceneProps<'profileview'>> {
  protected override opened(): void {
    if (!this.props.email) this.close();
  }

  override render() {
    const { email, ...asked } = this.props;
    if (!email) return null;
    return (
      <>
        <PhoneSigns hidden />
        <ProfilePage email={email} onClose={() => this.close()} />
        <Openings email={email} {...asked} />
      </>
    );
  }
}
