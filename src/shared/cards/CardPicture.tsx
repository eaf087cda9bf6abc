import { Avatar } from '#/shared/common/Avatar';
import { Touch } from '#/shared/common/Touch';
import { PersonPicture } from '#/shared/people/PersonPicture';
import type { Card } from './card';
import { openProfileReaction } from './openProfileReaction';
import { PeoplePictures } from './PeoplePictures';

const together = ['powerup', 'birthday'];

/** Pictures of the people on a card, in a square of 32 points. A tap opens the profile. */
export function CardPicture({ card }: { card: Card }) {
  const { type, profileimage, brevola_user, send_to_email: email } = card;
  if (together.includes(type)) return <PeoplePictures people={profileimage} />;
  if (brevola_user) return <Avatar picture={brevola_user} />;
  return (
    <Touch
      label={card.send_to_name}
      disabled={!email}
      onPress={() => openProfileReaction(email)}
      style={{ height: 32 }}
    >
      <PersonPicture email={email} />
    </Touch>
  );
}
