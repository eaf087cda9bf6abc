import type { UserRow } from '#/app/models';
import { deviceKeys } from '#/shared/device/keys';
import { parsed } from '#/shared/parsed';
import { kept } from '#/shared/reading';
import { readChildren, readValue, removeValue, type Stored } from '#/shared/records/database';
import { request as pushRequest, readUser, userPath } from '#/shared/records/user';
import { userDay, userTime } from '#/shared/time';
import { saveTone } from '#/shared/writing/saveTone';
import type { Writing } from '#/shared/writing/Writing';
import { type Kind, requestsIn, type TrayRequest, turnOf } from './requests';

/** What the back end hears when the user is done with a request, answered or not. */
const dismissals: Record<Kind, { type: string; fields: (record: Stored) => Stored }> = {
  peer: { type: 'usersfeedback', fields: ({ email: peeruser }) => ({ peeruser }) },
  session: { type: 'sessionsfeedback', fields: ({ id }) => ({ id }) },
  welcome: { type: 'newemployeefeedback', fields: ({ email: newemployee }) => ({ newemployee }) },
  checkin: { type: 'clear_checkin', fields: ({ email_initiator }) => ({ email_initiator }) },
};

/** One that does not arrive comes back when the scene opens again. */
export function dismiss({ kind, record }: TrayRequest, { email, timezone }: UserRow): void {
  const { type, fields } = dismissals[kind];
  pushRequest(type, email, { updated: userTime(timezone), ...fields(record) }).catch((error: unknown) =>
    console.warn('The back end was not told of a request', error),
  );
}

export type Collection = 'peerfeedback' | 'sessionfeedback' | 'newemployeefeedback';

/** Who answers, and when. */
const signed = ({ email, company, timezone }: UserRow): Stored => ({
  company,
  email,
  date: userDay(timezone),
  createdate: userTime(timezone),
});

/** The document that an answer becomes. */
export const answerIn = (collection: Collection, key: string, user: UserRow, fields: Stored): Stored => ({
  [`${collection}/${key}`]: { ...signed(user), ...fields },
});

/** Whether nobody has dealt with the request yet, on another phone of the user perhaps. */
export async function stillWaits(request: TrayRequest, { email, timezone }: UserRow): Promise<boolean> {
  // An answer that was begun in time counts.
  const time: string = request.record.createdate ?? userTime(timezone);
  return requestsIn((await readUser(email)) ?? {}, time).some((one) => turnOf(one) === turnOf(request));
}

/** Ends the check-in on both sides, unless somebody there speaks of another one by now. */
export async function endCheckIn({ id, email_initiator, email_recipient }: Stored): Promise<void> {
  const asked = userPath(email_initiator, 'checkin_initiator');
  const answered = userPath(email_recipient, 'checkin_recipient');
  const [initiator, recipient] = await Promise.all([readValue(asked), readValue(answered)]);
  await Promise.all([
    initiator?.email_recipient === email_recipient && removeValue(asked),
    recipient?.id === id && removeValue(answered),
  ]);
}

/** What the reply adds to the document of a check-in. */
export function checkInReply({ id }: Stored, { timezone }: UserRow, reply: Writing): Stored {
  const { text, effort, toneAnalyse, openAITone } = reply.now;
  return {
    [`userscheckin/${id}`]: {
      feedback: text,
      toneAnalyse: openAITone ? toneAnalyse : '',
      effort: String(Math.round(effort)),
      feedback_datetime: userTime(timezone),
    },
  };
}

/** `about` tells the text from the day's others of this user. */
export function keepTone(user: UserRow, about: string, type: string, writing: Writing, more: Stored = {}): void {
  const { openAITone, toneAnalyse, effort } = writing.now;
  if (openAITone) saveTone(user, about, { toneAnalyse, effort: String(Math.round(effort)), type, ...more });
}

/** What a colleague can be good at. */
export interface Skill {
  key: string;
  name: string;
  name_th?: string;
  names?: Readonly<Record<string, string>>;
  /** How one notices. A company's own skill may have none. */
  attributes: readonly Stored[];
}

export const readSkills = kept(600, async (company: string): Promise<Skill[]> => {
  const skills = await readChildren<Skill & { status?: string }>(`excels_company/${company}`);
  return Promise.all(
    skills
      .filter(({ value }) => value.status === 'Y')
      .map(async ({ key, value }) => {
        const attributes = Object.values((await readValue(`excels_detail/${key}`)) ?? {});
        return { ...value, key, attributes };
      }),
  );
});

const LAST_WELCOME = 'newemployeefeedback';

export interface WelcomeTexts {
  val_introduce: string;
  val_welcome_msg: string;
  val_welcome_help: string;
}

export const keepWelcome = (texts: WelcomeTexts): Promise<void> => deviceKeys.save(LAST_WELCOME, JSON.stringify(texts));

/** The texts of the last welcome, to start the next one from. */
export const readLastWelcome = async (): Promise<Partial<WelcomeTexts>> =>
  parsed(await deviceKeys.read(LAST_WELCOME).catch(() => null)) ?? {};
