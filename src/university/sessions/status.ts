import { earningsOf, freePlaces, isSettled, isSignedUp, type ListedSession, startOf } from '#/shared/sessions/session';
import { palette, readable } from '#/shared/style/palette';
import { dayjs } from '#/shared/time';
import type { Status } from './SessionSummary';

const ACCENT = '#6100ED';

/** English in every language, as all that lists say of a session's state. */
export const signedUp: Status = { text: 'Signed Up!', color: ACCENT };
export const completed: Status = { text: 'Completed', color: palette.slate };

/** Whether there is still a place for whoever looks. */
export const placesStatusFor =
  (email: string | undefined) =>
  (session: ListedSession): Status =>
    isSignedUp(session, email) ? signedUp : { text: `${freePlaces(session)} spots available`, color: palette.slate };

/** One can still come. */
export const openNow: Status = { text: 'Open!', color: ACCENT };

const beginning = (session: ListedSession, timezone: number | undefined): Status => ({
  text: session.class_datetime ? dayjs(startOf(session, timezone)).format('MMMM D [at] h:mm A') : '',
  color: ACCENT,
});

/** When it begins on this phone's clock, until it is over. */
export const scheduleStatusFor =
  (timezone: number | undefined) =>
  (session: ListedSession): Status =>
    isSettled(session) ? completed : beginning(session, timezone);

/** The same for its organiser, who has been paid for it. */
export const organiserStatusFor =
  (timezone: number | undefined) =>
  (session: ListedSession): Status =>
    isSettled(session)
      ? { text: `Completed (+${earningsOf(session)} coins)`, color: readable('#41CEB9') }
      : beginning(session, timezone);
