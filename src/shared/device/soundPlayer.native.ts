import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import type { SoundPlayer } from './soundPlayer';

// Music of other apps continues.
setAudioModeAsync({ interruptionMode: 'mixWithOthers', playsInSilentMode: true }).catch(() => {});

export function soundPlayer(file: unknown): SoundPlayer {
  // Otherwise each sound restarts the audio session, and plays late.
  const player = createAudioPlayer(file as number, { keepAudioSessionActive: true });
  return {
    play(volume) {
      player.volume = volume;
      player
        .seekTo(0)
        .then(() => player.play())
        .catch(() => {});
    },
    stop: () => player.pause(),
  };
}
