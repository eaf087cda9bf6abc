export function EmojiReply() {
  return null;
}
