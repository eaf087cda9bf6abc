/** Coins that come with each medal. The pictures of the slider's knob count them. */
export const COINS_PER_MEDAL = 10;

/** Coins for a full and thoughtful answer, beside its points. */
export const COINS_FOR_FULL_ANSWER = 1;
