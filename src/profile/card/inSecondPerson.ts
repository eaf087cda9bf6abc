import type { Stored } from '#/shared/records/realtimeDatabase';

/** Replaces the user's own name by "You" if the activity is about them, and by "you" if it's from them. */
export function inSecondPerson<A extends Stored>(email: string | undefined, activity: A): A {
  const { send_to_email, sender_email, user_send_email } = activity;
  return {
    ...activity,
    ...(send_to_email === email && { send_to_name: 'You' }),
    ...(sender_email === email && { send_anony_name: 'you' }),
    ...(user_send_email === email && { user_send: 'you' }),
  };
}
