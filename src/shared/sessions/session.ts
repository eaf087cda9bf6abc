import { type Huddle, maySee, type Viewer } from '#/shared/audience/visibility';
import { ShowName } from '#/shared/language/names';
import { shortName } from '#/shared/people/names';
import { momentOf } from '#/shared/time';

/** Who may comment: anybody, those who come, or the organiser alone. */
export type CommentType = 1 | 2 | 3;

/** A session that somebody holds for colleagues, as the cloud has it. */
export interface Session {
  class_name: string;
  class_description: string;
  /** Its start on the clock of `timezone`. */
  class_datetime: string;
  /** The organiser's hours from UTC. Older records lack them: then those of the reader. */
  timezone?: number;
  class_location: string;
  class_limit: number;
  class_price: number;
  minutes?: number;
  /** The company's id, followed by "-huddles" where only some are invited. */
  company: string;
  huddles?: Huddle[];
  create_user: string;
  create_name: string;
  firstname?: string;
  lastname?: string;
  create_date: string;
  /** "Y" once the organiser has been paid. */
  calculate: 'N' | 'Y';
  signup?: readonly { email: string }[];
  comment_type?: CommentType;
  topic_id?: string | null;
  sharelink?: string;
  /** The product's own account has made it. */
  brevola_user?: unknown;
  class_name_lang?: string;
  class_description_lang?: string;
  class_name_langs?: Readonly<Record<string, string>>;
  class_description_langs?: Readonly<Record<string, string>>;
}

/** A session with the id of its document. */
export interface ListedSession extends Session {
  class_id: string;
}

const MINUTES = 120;
const SECOND = 1000;

export const minutesOf = ({ minutes }: Pick<Session, 'minutes'>): number => minutes ?? MINUTES;

type Dated = Pick<Session, 'class_datetime' | 'timezone'>;

/** When it begins, wherever its organiser lives. */
export const startOf = ({ class_datetime, timezone }: Dated, readersZone?: number | null): Date =>
  momentOf(class_datetime, timezone ?? readersZone);

/** In its very first second nobody is late yet. */
export const hasStarted = (session: Dated, readersZone?: number | null, now = new Date()): boolean =>
  startOf(session, readersZone).getTime() + SECOND <= now.getTime();

type Seats = Pick<Session, 'signup'> & { class_limit?: number };

export const guestsOf = ({ signup }: Pick<Session, 'signup'>): readonly { email: string }[] =>
  Object.values(signup ?? {});

/** Places that are still free. Somebody may have lowered the limit since they were taken. */
export const freePlaces = (session: Seats): number =>
  Math.max(0, (session.class_limit ?? 0) - guestsOf(session).length);

export const isFull = (session: Seats): boolean => freePlaces(session) === 0;

export const isSignedUp = (session: Pick<Session, 'signup'>, email: string | undefined): boolean =>
  guestsOf(session).some((guest) => guest.email === email);

export const isMine = ({ create_user }: Pick<Session, 'create_user'>, email: string | undefined): boolean =>
  create_user === email;

/** The organiser is paid, and nothing about it can change any more. */
export const isSettled = ({ calculate }: Partial<Pick<Session, 'calculate'>>): boolean => calculate !== 'N';

export const isVisible = (
  { huddles, create_user }: Pick<Session, 'huddles' | 'create_user'>,
  viewer: Viewer,
): boolean => maySee(viewer, huddles, create_user);

/** Whether somebody may say something about it. */
export function mayComment(
  { comment_type = 1, ...session }: Pick<Session, 'create_user' | 'signup'> & { comment_type?: number },
  email: string | undefined,
): boolean {
  if (comment_type === 1) return true;
  if (isMine(session, email)) return comment_type === 2 || comment_type === 3;
  return comment_type === 2 && isSignedUp(session, email);
}

/** What the organiser earns by it. */
export const earningsOf = (session: Pick<Session, 'class_price' | 'signup'>): number =>
  session.class_price * guestsOf(session).length;

type Led = Partial<Pick<Session, 'brevola_user' | 'create_name' | 'firstname' | 'lastname'>>;

/** The organiser as lists name them: the first name and an initial. */
export function organiserOf({ brevola_user, create_name = '', firstname, lastname }: Led): string {
  if (brevola_user) return create_name;
  if (firstname && lastname) return ShowName(firstname, lastname);
  return shortName(create_name);
}
