import { open } from '#/app/router';
import { type ListedSession, startOf } from '#/shared/sessions/session';
import { deviceTime } from '#/shared/time';

/** Opens the form to edit a session. The form uses the device's time zone. */
export const editSession = (session: ListedSession, timezone: number | null | undefined): void =>
  open('universitycreateclass', {
    value: { ...session, id_primary: session.class_id, class_datetime: deviceTime(startOf(session, timezone)) },
  });
