export interface Vibration {
  /** A light tick, for things that happen in quick succession. */
  tick(): void;
  /** One vibration of the device's default length. */
  buzz(): void;
  stop(): void;
}

/** Vibrates only after the user has touched the page: browsers log a warning before that. */
function vibrate(ms: number): void {
  if (navigator.userActivation?.hasBeenActive) navigator.vibrate?.(ms);
}

export const vibration: Vibration = {
  tick: () => vibrate(10),
  buzz: () => vibrate(400),
  stop: () => vibrate(0),
};
