import { saveConfig } from '#/app/models/config';
import { open } from '#/app/router';
import type { Company } from '#/shared/company';
import { type SoundName, sounds } from '#/shared/device/sounds';
import { vibration } from '#/shared/device/vibration';
import type { CoinTile } from './coinTiles';

/**
 * Plays a sound and vibrates once the scene has opened, and remembers that the user needs no more guide to power-ups.
 */
function celebrate(sound: SoundName, delay: number): void {
  setTimeout(() => {
    sounds.play(sound, { volume: 0.5, stopAfter: 1000 });
    vibration.buzz();
    setTimeout(vibration.stop, 1000);
  }, delay);
  saveConfig('recognitionGuide', { valuestring: '1' });
}

export function openCoins({ scene }: CoinTile, { hashtag, hashtag_status }: Company): void {
  open(scene, { arrHashTag: hashtag_status ? hashtag : [] });
  celebrate('power_up_coin', 250);
}

export function openReviews(): void {
  open('powerup1gem2');
  celebrate('power_up_gem', 2950);
}
