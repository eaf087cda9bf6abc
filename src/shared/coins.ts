/** Coins that come with each medal. The slider's images show these amounts. */
export const COINS_PER_MEDAL = 10;

/** Extra coins for a long and thoughtful answer. */
export const COINS_FOR_FULL_ANSWER = 1;
