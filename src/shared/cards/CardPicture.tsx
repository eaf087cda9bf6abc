import { Avatar } from '#/shared/common/Avatar';
import { PersonPicture } from '#/shared/people/PersonPicture';
import type { Card } from './card';

/** Whom a card is about: takes the card, and is 32 points wide and high whoever is on it. */
export const CardPicture = ({ card }: { card: Card }) =>
  card.brevola_user ? <Avatar picture={card.brevola_user} /> : <PersonPicture email={card.send_to_email} />;
