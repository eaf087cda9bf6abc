import { open } from '#/app/router';
import { type ListedSession, startOf } from '#/shared/sessions/session';
import { deviceTime } from '#/shared/time';

/** Opens the form with a session to change. It tells and takes the start by the phone's clock. */
export const editSession = (session: ListedSession, timezone: number | null | undefined): void =>
  open('universitycreateclass', {
    value: { ...session, id_primary: session.class_id, class_datetime: deviceTime(startOf(session, timezone)) },
  });
