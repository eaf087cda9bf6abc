/**
 * Matches one emoji with its skin tone, tags and joined parts. Digits, # and * match only as keycaps. `match` and
 * `replace` reset its `lastIndex`.
 */
export const emoji =
  /\p{Regional_Indicator}{2}|[\d#*]\uFE0F?\u20E3|(?:\p{Emoji_Presentation}|\p{Emoji}\uFE0F|\p{Emoji_Modifier_Base}\p{Emoji_Modifier})[\p{Emoji_Modifier}\uFE0F\u{E0020}-\u{E007F}]*(?:\u200D\p{Emoji}[\p{Emoji_Modifier}\uFE0F]*)*/gu;

/**
 * Whether a text has only plain emojis, which replies show larger. Those with a skin tone or joined parts do not count.
 */
export function isOnlyEmoji(text = ''): boolean {
  const signs = text.replace(/\s/g, '');
  return signs !== '' && signs.length === 2 * (signs.match(emoji)?.length ?? 0);
}
