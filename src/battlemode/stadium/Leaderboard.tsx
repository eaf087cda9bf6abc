import { StyleSheet, View } from 'react-native';
import { useLanguage } from '#/app/store/language';
import type { RankedEntry } from '#/shared/battle/ranking';
import type { Mission } from '#/shared/battle/records';
import { missionText } from '#/shared/battle/texts';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { Cover } from '../parts/Cover';
import { FullLeaderboard } from '../parts/FullLeaderboard';
import type { OwnRank } from '../parts/ownRank';
import { EntryRow, OwnRow } from '../parts/rows';

export const SHOWN = 10;

interface Props {
  mission: Mission;
  own: OwnRank;
  /** Undefined while loading. */
  entries?: readonly RankedEntry[];
  /** Number of entries that the user must still judge. */
  left: number;
  onOpen: (entry: RankedEntry) => void;
  onVote: () => void;
}

/** Hides the ranking until the user has judged all other entries. */
const Locked = ({ left, onVote }: Pick<Props, 'left' | 'onVote'>) => (
  <>
    {left > 0 && (
      <View style={styles.prompt}>
        <Text font="black" size={18} color={palette.ink}>
          Your vote counts!
        </Text>
        <View style={styles.line}>
          <Touch onPress={onVote}>
            <Text font="bold" size={15} color={palette.violet} style={styles.link}>
              Vote here
            </Text>
          </Touch>
          <Text size={15} color={palette.ink}>
            {' '}
            to unlock the leaderboard.
          </Text>
        </View>
      </View>
    )}
    {[1, 2, 3].map((place) => (
      <View key={place} style={styles.empty}>
        <Text font="bold" size={14} color={palette.slate}>
          {place}
        </Text>
        <View style={styles.square} />
        <View style={styles.bar} />
      </View>
    ))}
  </>
);

/** The ranking of the running mission. */
export function Leaderboard({ mission, own, entries, left, onOpen, onVote }: Props) {
  const say = useSay();
  const language = useLanguage();
  const others = entries?.filter(({ id }) => id !== own.entry?.id).length ?? 0;
  return (
    <View style={styles.card}>
      <Cover picture={mission.cover_image_transparent}>
        <Text font="bold" size={12} color={palette.white}>
          {say('Mission Leaderboard', 'อันดับผู้แข่งขันกิจกรรม')}
        </Text>
        <Text font="black" size={18} color={palette.white} numberOfLines={2} style={styles.title}>
          {missionText(mission, 'title', language)}
        </Text>
      </Cover>
      <OwnRow striking own={own} onOpen={onOpen} style={styles.own} />
      {entries && (others === 0 || left > 0) && <Locked left={left} onVote={onVote} />}
      {entries && others > 0 && left === 0 && (
        <>
          {entries.slice(0, SHOWN).map((entry) => (
            <EntryRow key={entry.id} entry={entry} onPress={() => onOpen(entry)} />
          ))}
          <FullLeaderboard entries={entries} own={own} mission={mission} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    marginBottom: 16,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: palette.white,
  },
  title: { width: 200 },
  own: { backgroundColor: palette.deep },
  prompt: { alignItems: 'center', gap: 4, paddingTop: 16, paddingBottom: 8 },
  line: { flexDirection: 'row' },
  link: { textDecorationLine: 'underline' },
  empty: { height: 60, flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 24 },
  square: { width: 42, height: 42, borderRadius: 4, backgroundColor: palette.fog },
  bar: { width: 140, height: 12, borderRadius: 6, backgroundColor: palette.fog },
});
