import { store } from '#/app/store';
import { copyMessage, messageChanged, setModalEmoji } from '#/shared/actions';
import { isOnline } from '#/shared/device/connection';
import { publishMeters } from '#/shared/writing/meters';
import { kindOf } from './kinds';
import { detectLanguages } from './languages';
import type { Entry, Thread } from './thread';

function handOver(thread: Thread): void {
  publishMeters();
  store.dispatch(messageChanged(thread));
}

/**
 * Opens a thread above the inbox; `edits` is a message to edit. Questions need a connection, because their language may
 * have to be detected.
 */
export function openThread(thread: Thread, edits?: Entry): void {
  const asks = kindOf(thread) === 'question';
  if (asks && !isOnline()) return;
  store.dispatch(copyMessage({ edits }));
  handOver(thread);
  if (asks) void detectLanguages(thread);
}

/** Opens the dialog that answers a thread with a single emoji. */
export function openEmojiReply(thread: Thread): void {
  if (!isOnline()) return;
  store.dispatch(setModalEmoji(true));
  handOver(thread);
}
