import { earningsOf, freePlaces, isSettled, isSignedUp, type ListedSession, startOf } from '#/shared/sessions/session';
import { palette, readable } from '#/shared/style/palette';
import { dayjs } from '#/shared/time';
import type { Status } from './SessionSummary';

const ACCENT = '#6100ED';

/** All statuses are English in every language. */
export const signedUp: Status = { text: 'Signed Up!', color: ACCENT };
export const completed: Status = { text: 'Completed', color: palette.slate };

/** Status for the user: signed up, or the number of free places. */
export const placesStatusFor =
  (email: string | undefined) =>
  (session: ListedSession): Status =>
    isSignedUp(session, email) ? signedUp : { text: `${freePlaces(session)} spots available`, color: palette.slate };

/** For sessions that have not started. */
export const openNow: Status = { text: 'Open!', color: ACCENT };

const beginning = (session: ListedSession, timezone: number | undefined): Status => ({
  text: session.class_datetime ? dayjs(startOf(session, timezone)).format('MMMM D [at] h:mm A') : '',
  color: ACCENT,
});

/** Status with the start in the device's time zone, or "Completed". */
export const scheduleStatusFor =
  (timezone: number | undefined) =>
  (session: ListedSession): Status =>
    isSettled(session) ? completed : beginning(session, timezone);

/** The same for the organiser, with the coins earned. */
export const organiserStatusFor =
  (timezone: number | undefined) =>
  (session: ListedSession): Status =>
    isSettled(session)
      ? { text: `Completed (+${earningsOf(session)} coins)`, color: readable('#41CEB9') }
      : beginning(session, timezone);
