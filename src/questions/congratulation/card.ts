interface Value {
  name?: string;
  name_th?: string;
  names?: Record<string, string>;
}

/** A card of the activity feed that gave the user something. */
export interface AwardCard {
  point?: number | string;
  type?: string;
  sender_email?: string;
  send_anony_name?: string;
  send_anony_name_show?: string;
  reason?: string;
  hashtags?: Value[];
}

/** Power-ups come from nobody. */
export const hasSender = ({ type }: AwardCard): boolean => type !== 'powerup';

const wordsOf = (name = ''): string[] => name.split(' ').filter(Boolean);

export const senderFirstName = ({ send_anony_name }: AwardCard): string => wordsOf(send_anony_name)[0] ?? '';

/** First name and initial, or the form that the sender has chosen. */
export function senderName({ send_anony_name, send_anony_name_show }: AwardCard): string {
  const [first, ...others] = wordsOf(send_anony_name);
  if (!first) return '';
  return send_anony_name_show || [first, others.at(-1)?.charAt(0)].filter(Boolean).join(' ');
}

/** The company's values that the sender saw, in the user's language. */
export const valueNames = ({ hashtags }: AwardCard, language: string): string[] =>
  (hashtags ?? [])
    .map(({ name, name_th, names }) => (language === 'th' ? name_th : names?.[language] || name))
    .filter((name): name is string => Boolean(name));
