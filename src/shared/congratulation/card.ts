import { shortName } from '#/shared/people/names';

interface Value {
  name?: string;
  name_th?: string;
  names?: Record<string, string>;
}

/** A card of the activity feed with an award for the user. */
export interface AwardCard {
  point?: number | string;
  type?: string;
  sender_email?: string;
  send_anony_name?: string;
  send_anony_name_show?: string;
  reason?: string;
  hashtags?: Value[];
}

/** Whether the award has a sender: power-ups don't. */
export const hasSender = ({ type }: AwardCard): boolean => type !== 'powerup';

export const senderFirstName = ({ send_anony_name = '' }: AwardCard): string =>
  send_anony_name.trim().split(/\s+/)[0] ?? '';

/** First name and initial, or the name that the sender has chosen to show. */
export function senderName({ send_anony_name, send_anony_name_show }: AwardCard): string {
  const name = shortName(send_anony_name ?? '');
  return name && (send_anony_name_show || name);
}
