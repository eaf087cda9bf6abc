import { open } from '#/app/router';
import { Text } from '#/shared/common/Text';
import { openPage } from '#/shared/device/links';
import { palette } from '#/shared/style/palette';
import type { Piece } from './pieces';

const follow = ({ page, email }: Piece) => {
  if (page) return () => openPage(page);
  return email ? () => open('profileview', { email }) : undefined;
};

/** A text in which some parts lead on; it stands inside of another one. */
export const LinkedText = ({ pieces }: { pieces: readonly Piece[] }) =>
  pieces.map((piece, place) => {
    const onPress = follow(piece);
    return (
      <Text key={place} color={onPress && palette.lagoon} role={onPress && 'link'} onPress={onPress}>
        {piece.text}
      </Text>
    );
  });
