import { inBackground } from '#/shared/inBackground';
import { readValue } from '#/shared/records/realtimeDatabase';
import { updateUser, userPath } from '#/shared/records/user';
import { resultWithin, SHORT_TIMEOUT_SECONDS } from '#/shared/timeout';

/** Whether somebody enters the university for the first time; from then on they are known there. */
export async function isFirstVisit(email: string): Promise<boolean> {
  const known = await resultWithin(SHORT_TIMEOUT_SECONDS, readValue<boolean>(userPath(email, 'session_topic')));
  // Without an answer nobody can tell.
  if (known === undefined) return false;
  if (known === null) inBackground(updateUser(email, { session_topic: true }), 'The university will greet them anew');
  return !known;
}
