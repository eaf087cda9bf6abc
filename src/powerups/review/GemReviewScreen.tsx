import { sounds } from '#/shared/device/sounds';
import { Scene } from '#/shared/scene/Scene';
import { GemReview } from './GemReview';

/** A manager reviews the people whom they lead, one at each opening. The home scene learns of a review that was sent. */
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
