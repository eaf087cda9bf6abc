export type Pin = readonly string[];

export const isComplete = (pin: Pin): boolean => !pin.includes('');

/** The box to fill next. */
export const firstEmpty = (pin: Pin): number => Math.max(0, pin.indexOf(''));

/** What stays when a box is tapped: the digits before it. */
export const emptiedFrom = (pin: Pin, box: number): Pin => pin.map((digit, at) => (at < box ? digit : ''));

/**
 * The boxes after one of them changed. A keyboard may bring several digits at once: a pasted or suggested code,
 * or a digit typed before the next box was ready.
 */
export function typedInto(pin: Pin, box: number, text: string): Pin {
  const digits = text.replaceAll(/\D/g, '');
  if (text && !digits) return pin;
  return pin.map((digit, at) => (at < box ? digit : (digits[at - box] ?? (at === box ? '' : digit))));
}
