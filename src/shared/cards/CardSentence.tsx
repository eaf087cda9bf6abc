import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';
import type { Card } from './card';

/** What happened, in one sentence: takes the card. The pop-up tells it in the same words. */
export const CardSentence = ({ card }: { card: Card }) => (
  <Text size={13} color={palette.ink}>
    {`${card.send_to_name} got +${card.point} ${card.type}s from ${card.send_anony_name} for ${card.reason}`}
  </Text>
);
