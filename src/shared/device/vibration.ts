/** What a hand feels of the app. */
export interface Vibration {
  /** As light as it gets, for things that follow each other quickly. */
  tick(): void;
  /** Once, for as long as the device thinks right. */
  buzz(): void;
  stop(): void;
}

/** A page may only vibrate after it was touched; browsers report every attempt before. */
function vibrate(ms: number): void {
  if (navigator.userActivation?.hasBeenActive) navigator.vibrate?.(ms);
}

export const vibration: Vibration = {
  tick: () => vibrate(10),
  buzz: () => vibrate(400),
  stop: () => vibrate(0),
};
