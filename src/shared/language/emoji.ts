/**
 * One emoji for each match: with its skin tone, tags and joined parts it counts as one; digits, # and * only as keycaps.
 * With `match` and `replace` it needs no reset.
 */
export const emoji =
  /\p{Regional_Indicator}{2}|[\d#*]\uFE0F?\u20E3|(?:\p{Emoji_Presentation}|\p{Emoji}\uFE0F|\p{Emoji_Modifier_Base}\p{Emoji_Modifier})[\p{Emoji_Modifier}\uFE0F\u{E0020}-\u{E007F}]*(?:\u200D\p{Emoji}[\p{Emoji_Modifier}\uFE0F]*)*/gu;

/** A text of nothing but plain emojis, which replies show larger. One with a skin tone or joined parts does not count. */
export function isOnlyEmoji(text = ''): boolean {
  const signs = text.replace(/\s/g, '');
  return signs !== '' && signs.length === 2 * (signs.match(emoji)?.length ?? 0);
}
