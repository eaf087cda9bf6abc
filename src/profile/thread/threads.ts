import { Changes, useLatest } from '#/shared/reading';
import type { Thread } from './thread';

/** What the user has done to conversations, for the inbox and for the open thread. */
export const changedThreads = new Changes<Thread>();

export const useThread = (thread: Thread): Thread => useLatest(changedThreads, thread.id, thread);
