import { inBackground } from '#/shared/inBackground';
import { emoji } from '#/shared/language/emoji';
import { detectLanguage } from '#/shared/writing/translate';
import { inThread, withLanguage } from './changes';
import { saveLanguage } from './records';
import type { Entry, Thread } from './thread';
import { changedThreads } from './threads';

/** Minimum number of characters for language detection. */
const MIN_LENGTH = 10;

const isDetectable = ({ user_create }: Thread, { user, lang, message }: Entry): boolean =>
  !lang && user === user_create && (message ?? '').replace(emoji, '').trim().length > MIN_LENGTH;

/** Detects the language of the messages, so that the user can be offered a translation. */
export async function detectLanguages(thread: Thread): Promise<void> {
  for (const entry of thread.answers.filter((one) => isDetectable(thread, one))) {
    const lang = await detectLanguage(entry.message).catch(() => undefined);
    if (!lang) continue;
    const change = (answers: readonly Entry[]) => withLanguage(answers, entry, lang);
    changedThreads.addWritten(thread.id, inThread(change));
    inBackground(saveLanguage(thread, change), 'The detected language was not stored');
  }
}
