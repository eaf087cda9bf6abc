import type { UserRecord } from '#/shared/records/userRecord';

/** Kinds of notifications that the user can turn off. */
export type NotificationKind = 'messages' | 'village' | 'sparks' | 'ai_nudge';

/**
 * Whether the user gets this kind of notification. All are on by default, except nudges for Thai users, because they
 * are in English. `newer` is a choice that the record may not contain yet.
 */
export function isNotificationEnabled(
  notice: NotificationKind,
  user: UserRecord | null | undefined,
  newer?: unknown,
): boolean {
  const choice = newer ?? user?.notification?.[notice];
  if (choice === undefined && notice === 'ai_nudge') return user?.language !== 'th';
  return choice !== 'N';
}
