import { store } from '#/app/store';
import { messageChanged, setModalEmoji } from '#/shared/actions';
import { isOnline } from '#/shared/device/connection';
import { publishMeters } from '#/shared/writing/meters';
import { kindOf } from './kinds';
import { detectLanguages } from './languages';
import type { Thread } from './thread';

function handOver(thread: Thread): void {
  publishMeters();
  store.dispatch(messageChanged(thread));
}

/** Opens a conversation over the inbox. An answer to a question may have to be translated: it needs a connection. */
export function openThread(thread: Thread): void {
  const asks = kindOf(thread) === 'question';
  if (asks && !isOnline()) return;
  handOver(thread);
  if (asks) void detectLanguages(thread);
}

/** Offers to answer a conversation with one emoji. */
export function openEmojiReply(thread: Thread): void {
  if (!isOnline()) return;
  store.dispatch(setModalEmoji(true));
  handOver(thread);
}
