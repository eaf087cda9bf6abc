export interface SoundPlayer {
  /** Plays from the start, also if it's still playing. */
  play(volume: number): void;
  stop(): void;
}

/** `file` is the result of `require` for a sound file. */
export function soundPlayer(file: unknown): SoundPlayer {
  const audio = new Audio(String(file));
  return {
    play(volume) {
      audio.volume = volume;
      audio.currentTime = 0;
      // Browsers reject sounds before the user has touched the page.
      audio.play().catch(() => {});
    },
    stop: () => audio.pause(),
  };
}
