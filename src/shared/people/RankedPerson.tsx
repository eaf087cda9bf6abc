import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Avatar } from '#/shared/common/Avatar';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';

/** Long ranks get a smaller font, because the column's width is fixed. */
const rankSize = (rank: string) => [14, 14, 14, 10, 8][rank.length] ?? 6;

interface FaceProps {
  picture: string | null | undefined;
  /** The badge of the house and level. */
  badge?: number;
  size?: number;
}

/** A person's picture with a badge on its edge. */
export const BadgedFace = ({ picture, badge, size = 40 }: FaceProps) => (
  <View>
    <Avatar picture={picture} size={size} />
    {badge && <Picture source={badge} width={0.45 * size} height={0.45 * size} style={styles.badge} />}
  </View>
);

interface Props {
  /** A dash if the person above has the same value. */
  rank: number | string;
  /** A `BadgedFace` or another picture. */
  face: ReactNode;
  name: string;
  /** Follows the name on the same line. Only the name is cut. */
  mark?: string;
  /** Smaller text below the name. */
  note?: string;
  noteColor?: string;
  /** The value that the list is ranked by: a text, or an element with an icon. */
  figure: ReactNode;
  /** Highlights the row: bold and white. Set its background in `style`. */
  striking?: boolean;
  nameColor?: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A row of a leaderboard. */
export function RankedPerson({
  rank,
  face,
  name,
  mark,
  note,
  figure,
  striking = false,
  onPress,
  style,
  ...colours
}: Props) {
  const font = striking ? 'bold' : 'regular';
  const ink = striking ? palette.white : palette.ink;
  const { nameColor = ink, noteColor = striking ? palette.white : palette.slate } = colours;
  const content = (
    <>
      <Text
        font={striking ? 'black' : 'bold'}
        size={rankSize(String(rank))}
        color={striking ? palette.white : palette.slate}
        style={styles.rank}
      >
        {rank}
      </Text>
      {face}
      <View style={styles.words}>
        <View style={styles.name}>
          <Text font={font} size={15} color={nameColor} numberOfLines={1} style={styles.shrinks}>
            {name}
          </Text>
          {mark && (
            <Text font={font} size={12} color={nameColor} numberOfLines={1} style={styles.mark}>
              {mark}
            </Text>
          )}
        </View>
        {note ? (
          <Text size={12} color={noteColor} numberOfLines={1}>
            {note}
          </Text>
        ) : null}
      </View>
      {typeof figure === 'string' ? (
        <Text font={striking ? 'black' : 'bold'} size={striking ? 16 : 15} color={ink}>
          {figure}
        </Text>
      ) : (
        figure
      )}
    </>
  );
  return onPress ? (
    <Touch onPress={onPress} style={[styles.row, style]}>
      {content}
    </Touch>
  ) : (
    <View style={[styles.row, style]}>{content}</View>
  );
}

const styles = StyleSheet.create({
  row: { height: 60, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 16 },
  // Grows with the system's font size: a rank must not wrap.
  rank: { minWidth: 28, flexShrink: 0, textAlign: 'center' },
  badge: { position: 'absolute', right: -4, bottom: -2 },
  words: { flex: 1 },
  name: { flexDirection: 'row', alignItems: 'baseline', gap: 4 },
  shrinks: { flexShrink: 1 },
  // Browsers shrink texts by default.
  mark: { flexShrink: 0 },
});
