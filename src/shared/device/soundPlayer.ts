export interface SoundPlayer {
  /** From the start, also while it still sounds. */
  play(volume: number): void;
  stop(): void;
}

/** `file` is a required sound. */
export function soundPlayer(file: unknown): SoundPlayer {
  const audio = new Audio(String(file));
  return {
    play(volume) {
      audio.volume = volume;
      audio.currentTime = 0;
      // The browser refuses sounds before the first touch of the page.
      audio.play().catch(() => {});
    },
    stop: () => audio.pause(),
  };
}
