import { inBackground } from '#/shared/inBackground';
import { readValue } from '#/shared/records/realtimeDatabase';
import { updateUser, userPath } from '#/shared/records/user';
import { resultWithin, SHORT_TIMEOUT_SECONDS } from '#/shared/timeout';

/** Whether the user opens the university for the first time. Stores that they have been there. */
export async function isFirstVisit(email: string): Promise<boolean> {
  const known = await resultWithin(SHORT_TIMEOUT_SECONDS, readValue<boolean>(userPath(email, 'session_topic')));
  // The server has not answered in time: treat the user as known.
  if (known === undefined) return false;
  if (known === null)
    inBackground(updateUser(email, { session_topic: true }), 'Failed to store the first visit to the university');
  return !known;
}
