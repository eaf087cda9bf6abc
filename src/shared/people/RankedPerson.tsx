import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Avatar } from '#/shared/common/Avatar';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';

/** Long ranks are written smaller: the column keeps its width. */
const rankSize = (rank: string) => [14, 14, 14, 10, 8][rank.length] ?? 6;

interface FaceProps {
  picture: string | null | undefined;
  /** Of the house and level. */
  badge?: number;
  size?: number;
}

/** Somebody's picture with the badge on its edge. */
export const BadgedFace = ({ picture, badge, size = 40 }: FaceProps) => (
  <View>
    <Avatar picture={picture} size={size} />
    {badge && <Picture source={badge} width={0.45 * size} height={0.45 * size} style={styles.badge} />}
  </View>
);

interface Props {
  /** As it is to be read: the second of two with the same figure may have a dash. */
  rank: number | string;
  /** A `BadgedFace`, or what else stands for them. */
  face: ReactNode;
  name: string;
  /** Follows the name on the same line. Only the name is cut. */
  mark?: string;
  /** A smaller line under the name. */
  note?: string;
  noteColor?: string;
  /** What they are ranked by; more than words where a sign belongs to it. */
  figure: ReactNode;
  /** The one that it is about: all in bold, white on the colour that `style` gives. */
  striking?: boolean;
  nameColor?: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A line of a leaderboard. */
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
  const line = (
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
      {line}
    </Touch>
  ) : (
    <View style={[styles.row, style]}>{line}</View>
  );
}

const styles = StyleSheet.create({
  row: { height: 60, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 16 },
  rank: { width: 28, textAlign: 'center' },
  badge: { position: 'absolute', right: -4, bottom: -2 },
  words: { flex: 1 },
  name: { flexDirection: 'row', alignItems: 'baseline', gap: 4 },
  shrinks: { flexShrink: 1 },
  // Browsers shrink texts by default.
  mark: { flexShrink: 0 },
});
