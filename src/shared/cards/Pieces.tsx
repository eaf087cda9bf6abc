import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';
import type { Piece } from './sentence';

const looks = {
  bold: { font: 'bold' },
  value: { font: 'bold', color: palette.lagoon },
} as const;

interface Props {
  pieces: readonly Piece[];
  size?: number;
}

export const Pieces = ({ pieces, size = 13 }: Props) => (
  <Text size={size} color={palette.ink} style={{ lineHeight: size * 1.4 }}>
    {pieces.map(({ text, as }, place) =>
      as ? (
        // oxlint-disable-next-line react/no-array-index-key -- a sentence keeps its order
        <Text key={place} {...looks[as]}>
          {text}
        </Text>
      ) : (
        text
      ),
    )}
  </Text>
);
