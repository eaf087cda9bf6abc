import type { UserRecord } from '#/shared/records/userRecord';

/** Kinds of notification that can be switched off. */
export type NotificationKind = 'messages' | 'village' | 'sparks' | 'ai_nudge';

/**
 * All notifications are on by default, except nudges for Thai users, because they are in English. `newer` is a choice that the
 * record may not have yet.
 */
export function isNotificationEnabled(
  notice: NotificationKind,
  user: UserRecord | null | undefined,
  newer?: unknown,
): boolean {
  const said = newer ?? user?.notification?.[notice];
  if (said === undefined && notice === 'ai_nudge') return user?.language !== 'th';
  return said !== 'N';
}
