export type Pin = readonly string[];

export const isComplete = (pin: Pin): boolean => !pin.includes('');

/** Index of the next box to fill. */
export const firstEmpty = (pin: Pin): number => Math.max(0, pin.indexOf(''));

/** Clears the tapped box and all after it. */
export const emptiedFrom = (pin: Pin, box: number): Pin => pin.map((digit, at) => (at < box ? digit : ''));

/**
 * Returns the boxes after a change in one of them. `text` may have several digits: a pasted or suggested code, or a
 * digit typed before the next box had the focus.
 */
export function typedInto(pin: Pin, box: number, text: string): Pin {
  const digits = text.replaceAll(/\D/g, '');
  if (text && !digits) return pin;
  return pin.map((digit, at) => (at < box ? digit : (digits[at - box] ?? (at === box ? '' : digit))));
}
