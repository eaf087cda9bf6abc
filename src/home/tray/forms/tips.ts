/** Coins that the host of a session can be given. */
export const TIPS = [0, 1, 3, 5];

/** A tip that the balance no longer covers counts as none. */
export const affordableTip = (tip: number | undefined, balance = 0): number => (tip && tip <= balance ? tip : 0);
