import type { Stored } from '#/shared/records/database';

/** A card's date as a number that grows with time: 20260304091500. */
export const replaceDateToNumber = (date?: string): number => Number(date?.replaceAll(/\D/g, '')) || 1;

/** The peers' cards from after the last look come first; else all keep their order. */
export function peersFirst<C extends Stored>(cards: readonly C[], peers: readonly string[], lastLook: number): C[] {
  const isNews = ({ date, sender_email, send_to_email }: C) =>
    replaceDateToNumber(date) > lastLook && (peers.includes(sender_email) || peers.includes(send_to_email));
  return [...cards.filter(isNews), ...cards.filter((card) => !isNews(card))];
}
