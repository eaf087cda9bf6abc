/** Size of a card in the summary. */
export const CARD = { width: 280, height: 132 };

/** Height of the cards, their page dots and the spacing. */
export const SUMMARY_HEIGHT = CARD.height + 28;
