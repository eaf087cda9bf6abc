import type { UserRecord } from '#/shared/records/userRecord';

/** Kinds of notification that can be switched off. */
export type Notice = 'messages' | 'village' | 'sparks' | 'ai_nudge';

/** Everything is on until somebody says no; nudges are written in English, and off for Thai readers until they say yes. */
export function isWanted(notice: Notice, user: UserRecord | null | undefined): boolean {
  const said = user?.notification?.[notice];
  if (said === undefined && notice === 'ai_nudge') return user?.language !== 'th';
  return said !== 'N';
}
