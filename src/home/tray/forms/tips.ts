/** Coins that the user can give to the host of a session. */
export const TIPS = [0, 1, 3, 5];

/** Returns 0 if the balance no longer covers the tip. */
export const affordableTip = (tip: number | undefined, balance = 0): number => (tip && tip <= balance ? tip : 0);
