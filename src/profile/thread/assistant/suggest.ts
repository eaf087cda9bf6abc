import { addDays, dayjs, deviceDay } from '#/shared/time';
import { OpenAIAssist } from '#/shared/writing/assistants';
import { languageName } from '#/shared/writing/languageName';
import { kindOf } from '../kinds';
import { readEarlier } from '../records';
import { isManagerOf } from '../role';
import { questionOf, type Thread } from '../thread';
import { replyPrompt } from './prompts';

export interface Suggestion {
  /** Empty if there is no suggestion. */
  reply: string;
  /** What the employee has said recently. */
  context?: string;
}

interface Structured {
  manager_reply?: string;
  context?: string;
}

type Answer = string | Structured | readonly Structured[];

/**
 * Returns the object in the model's response, which can also be an array of one, or JSON text. Undefined for plain
 * text.
 */
function structured(answer: Answer): Structured | undefined {
  if (typeof answer === 'object') return [answer].flat()[0] ?? {};
  try {
    const parsed = JSON.parse(answer) as Answer | null;
    return parsed !== null && typeof parsed === 'object' ? structured(parsed) : undefined;
  } catch {
    return undefined;
  }
}

function suggestionIn(answer: Answer): Suggestion {
  const record = structured(answer);
  if (!record) return { reply: (answer as string).trim() };
  return { reply: record.manager_reply?.trim() ?? '', context: record.context };
}

/** Returns earlier answers of the same employee. None for anonymous threads, because they would reveal the author. */
async function earlierOf(thread: Thread): Promise<Thread[]> {
  if (thread.send_anonymous) return [];
  const day = thread.createdate.slice(0, 10);
  const from = deviceDay(dayjs(day).subtract(2, 'month'));
  return readEarlier(thread, `${from} 00:00:00`, `${addDays(day, -1)} 00:00:00`).catch(() => []);
}

/** Returns a suggestion for the user's next reply, in the user's language. */
export async function suggestReply(thread: Thread, email: string, code: string): Promise<Suggestion> {
  const manages = isManagerOf(thread, email);
  const isFirst = thread.answers.length === 1;
  const [language, earlier] = await Promise.all([languageName(code), manages && isFirst ? earlierOf(thread) : []]);
  const inThai = code === 'th' || kindOf(thread) !== 'question';
  const question = questionOf(thread, inThai ? 'th' : 'en');
  const prompt = replyPrompt({ thread, email, question, language, earlier });
  return suggestionIn(await OpenAIAssist(prompt, manages, isFirst));
}
