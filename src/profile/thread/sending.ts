import { store } from '#/app/store';
import { replyrateMsg } from '#/shared/actions';
import { isOnline } from '#/shared/device/connection';
import { inBackground } from '#/shared/inBackground';
import { addDays, deviceDay, userTime, zoneOf } from '#/shared/time';
import { currentUser } from '#/shared/user';
import { drafts } from '#/shared/writing/drafts';
import { type Mentioned, namedIn } from '#/shared/writing/mentions/mentions';
import { saveTone } from '#/shared/writing/saveTone';
import type { Written } from '#/shared/writing/Writing';
import { scorePrompt } from './assistant/prompts';
import { scoreReply } from './assistant/score';
import { inThread, withEdit, withInsights, withReply } from './changes';
import { addReply, changeEntries, countReply, saveInsights, tellMentioned } from './records';
import { isManagerOf, isScored } from './role';
import { type Entry, isAnswered, isHidden, openingOf, placeIn, type Thread } from './thread';
import { threads } from './threads';

const COUNTED_DAYS = 30;
const WORTH_NOTING = 50;

/** A reply that the cloud does not have yet. After a week it would surprise. */
const placeOf = ({ id }: Thread) => ({ about: `reply/${id}`, until: addDays(deviceDay(), 7) });

/** A reply as it stands in its box. */
export interface Draft {
  text: string;
  /** Who was chosen to be named in it. */
  mentioned: readonly Mentioned[];
}

const readKept = (thread: Thread): Promise<Draft | undefined> => drafts.read(placeOf(thread));

/** A reply that is being written. An emptied box forgets it. */
export const keepReply = (thread: Thread, draft: Draft): void =>
  drafts.keep(placeOf(thread), draft.text.trim() ? draft : undefined);

/** It may have been corrected or continued since it was sent. */
async function forgetReply(thread: Thread, text: string): Promise<void> {
  if ((await readKept(thread))?.text === text) drafts.forget(placeOf(thread).about);
}

/** A reply that did not arrive, before what was written since. */
export const withUnsent = (unsent: Draft, since: Draft | undefined): Draft =>
  since?.text.trim()
    ? { text: `${unsent.text}\n${since.text}`, mentioned: [...unsent.mentioned, ...since.mentioned] }
    : unsent;

async function keepUnsent(thread: Thread, unsent: Draft): Promise<void> {
  const since = await readKept(thread);
  if (since?.text !== unsent.text) keepReply(thread, withUnsent(unsent, since));
}

/** What was written here and never arrived, to go on with it. */
export async function unsentReply(thread: Thread): Promise<Draft | undefined> {
  const draft = await readKept(thread);
  const email = currentUser()?.email;
  const isThere = thread.answers.some(({ user, message }) => user === email && message === draft?.text);
  return isThere ? undefined : draft;
}

function noteTone(thread: Thread, written: Written, date: string): void {
  const user = currentUser();
  if (!user || written.toneAnalyse.length === 0 || written.effort < WORTH_NOTING) return;
  const isManager = isManagerOf(thread, user.email);
  const tone = {
    message_id: thread.id,
    toneAnalyse: written.toneAnalyse,
    date,
    effort: String(Math.round(written.effort)),
    type: 'reply-messages',
    rating: written.openAITone?.rating ?? '',
    isManager,
    email_to: isManager ? (openingOf(thread)?.user ?? '') : '',
  };
  saveTone(user, `reply-messages-${thread.id}`, tone, date);
}

export interface Sending {
  /** Whether the cloud has the reply. */
  sent: Promise<boolean>;
  /** Whether the reply got a score; absent where none is given. */
  scored?: Promise<boolean>;
}

/**
 * Sends a reply as it is now, whatever is opened or closed next. It stands in the conversation at once; its score comes
 * when it comes. What is refused is kept for when the conversation is opened again.
 */
export function sendReply(thread: Thread, written: Written, mentioned: readonly Mentioned[]): Sending | undefined {
  const user = currentUser();
  if (!user || !written.text || !isOnline()) return undefined;
  const { email, firstname, lastname, company, timezone } = user;
  const date = userTime(timezone);
  const reply: Entry = {
    user: email,
    firstname: firstname ?? '',
    lastname: lastname ?? '',
    date,
    message: written.text,
    ...(!isHidden(thread, email) && { timezone: zoneOf(timezone) }),
  };
  const counts = !isAnswered(thread) && thread.createdate >= addDays(deviceDay(), -COUNTED_DAYS);
  const prompt = isScored(thread, email) && openingOf(thread)?.message ? scorePrompt(thread, reply.message) : undefined;

  const writing = threads.change(
    thread.id,
    inThread((answers) => withReply(answers, reply)),
    () => addReply(thread, reply, date),
  );
  const sent = writing.then(
    () => {
      inBackground(forgetReply(thread, written.text), 'A reply that was sent is still kept');
      noteTone(thread, written, date);
      for (const person of namedIn(written.text, mentioned))
        inBackground(tellMentioned(company, person.email, thread), 'A mention was not told');
      if (counts) inBackground(countReply(email), 'A reply was not counted');
      store.dispatch(replyrateMsg('Y'));
      return true;
    },
    async (error: unknown) => {
      console.warn('A reply was not sent', error);
      // Another user may have signed in meanwhile.
      if (currentUser()?.email === email) await keepUnsent(thread, { text: written.text, mentioned });
      return false;
    },
  );
  if (!prompt) return { sent };
  const score = async () => {
    const insights = await scoreReply(prompt);
    if (!insights || !(await sent)) return false;
    threads.note(thread.id, withInsights(insights, prompt));
    inBackground(saveInsights(thread, insights, prompt), 'The score of a reply was not kept');
    return true;
  };
  return { sent, scored: score() };
}

/** Corrects one of the user's own messages, for everybody who reads the conversation. Tells whether the cloud has it. */
export function saveEdit(thread: Thread, before: Entry, message: string): Promise<boolean> | undefined {
  const user = currentUser();
  if (!user || !isOnline() || !message) return undefined;
  const change = (answers: readonly Entry[]) => withEdit(answers, before, message);
  const changeStored = (answers: readonly Entry[]) => {
    if (placeIn(answers, before) < 0) throw new Error('The message is gone');
    return change(answers);
  };
  const save = () => changeEntries(thread, changeStored, userTime(user.timezone));
  return threads.change(thread.id, inThread(change), save).then(
    () => true,
    (error: unknown) => {
      console.warn('An edit was not saved', error);
      return false;
    },
  );
}
