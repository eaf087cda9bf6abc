/** Emojis for replies, in nine columns of two. */
export const emojis: readonly (readonly [top: string, bottom: string])[] = [
  ['😂', '🚀'],
  ['😀', '⚡️'],
  ['😅', '👉'],
  ['👏', '⭐️'],
  ['♥️', '🤝'],
  ['🔥', '🤞'],
  ['🎉', '✅'],
  ['🙏', '😇'],
  ['👍', '\u{1F937}\u{1F3FB}\u200D\u2642\uFE0F'],
];
