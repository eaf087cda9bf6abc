/** One card of the summary. */
export const CARD = { width: 280, height: 132 };

/** The cards with their dots, and the room around both. */
export const SUMMARY_HEIGHT = CARD.height + 28;
