import { sounds } from '#/shared/device/sounds';
import { Scene } from '#/shared/scene/Scene';
import { GemReview } from './GemReview';

/** Lets a manager review direct reports. After sending, it closes and refreshes the home scene. */
export class GemReviewScreen extends Scene {
  protected override opened(): void {
    sounds.preload('power_up_send_gem1', 'power_up_send_gem2', 'power_up_boost');
  }

  override render() {
    return (
      <GemReview onClose={() => this.close()} onSent={() => this.close({ onegem: true, refresh: Math.random() })} />
    );
  }
}
