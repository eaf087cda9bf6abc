import { type Card, cardOf } from '#/shared/cards/card';
import { shortName } from '#/shared/people/names';
import type { Document } from '#/shared/records/documents';

/** The names on a card, and the kinds of card that tell them whole. */
const names: Record<string, readonly string[]> = {
  send_to_name: ['powerup', 'birthday'],
  send_anony_name: ['classroom gift'],
  user_send: [],
};

/** A card as the feed shows it: with short names, and a kind for each reaction. */
export function prepared({ id, data }: Document): Card {
  const shortened = Object.entries(names)
    .filter(([name, whole]) => data[name] && !whole.includes(data.type))
    .map(([name]) => [name, data[`${name}_show`] || shortName(String(data[name]))]);
  return cardOf({ ...data, ...Object.fromEntries(shortened), id });
}
