import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/shared/common/Avatar';
import { GroupBar } from '#/shared/common/rewards/CardParts';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';
import { type Member, spotsLeft } from '../groups/group';

interface Props {
  group: {
    /** First name of the user who has started the group. */
    firstname?: string;
    users?: unknown;
    numspots?: number;
  };
}

const SIZE = 24;

/** Members of a group, and its free places. English in every language. */
export function Spots({ group: { firstname = '', users, numspots = 0 } }: Props) {
  const members = Object.values(users ?? {}) as Member[];
  return (
    <View style={styles.block}>
      <Text size={14} color={palette.ink}>
        {`Initiated by ${firstname} (${spotsLeft(numspots, members.length)})`}
      </Text>
      <View style={styles.grid}>
        {Array.from({ length: numspots }, (_, index) => {
          const member = members[index];
          return member ? (
            <Avatar key={index} picture={member.image} name={member.firstname} size={SIZE} />
          ) : (
            <View key={index} style={styles.free} />
          );
        })}
      </View>
      <GroupBar filled={Math.min(1, members.length / numspots)} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  free: { width: SIZE, height: SIZE, borderRadius: SIZE / 2, backgroundColor: palette.fog },
});
