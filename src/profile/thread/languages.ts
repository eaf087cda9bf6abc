import { inBackground } from '#/shared/inBackground';
import { emoji } from '#/shared/language/emoji';
import { detectLanguage } from '#/shared/writing/translate';
import { inThread, withLanguage } from './changes';
import { saveLanguage } from './records';
import type { Entry, Thread } from './thread';
import { changedThreads } from './threads';

/** Fewer letters do not tell a language. */
const ENOUGH = 10;

const isTold = ({ user_create }: Thread, { user, lang, message }: Entry): boolean =>
  !lang && user === user_create && (message ?? '').replace(emoji, '').trim().length > ENOUGH;

/** Finds out in which languages somebody wrote, so that their reader can be offered a translation. */
export async function detectLanguages(thread: Thread): Promise<void> {
  for (const entry of thread.answers.filter((one) => isTold(thread, one))) {
    const lang = await detectLanguage(entry.message).catch(() => undefined);
    if (!lang) continue;
    const change = (answers: readonly Entry[]) => withLanguage(answers, entry, lang);
    changedThreads.addWritten(thread.id, inThread(change));
    inBackground(saveLanguage(thread, change), 'A language was not noted');
  }
}
