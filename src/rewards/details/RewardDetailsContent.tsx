import { StyleSheet, View } from 'react-native';
import { open } from '#/app/router';
import { Avatar } from '#/shared/common/Avatar';
import { LinkedText } from '#/shared/common/LinkedText';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';
import type { Member } from '../groups/group';

interface Props {
  /** The description. */
  data: string;
  users: readonly Member[];
  /** 1 shows the description, 2 the members of the group. */
  tab: number;
}

const MemberRow = ({ place, member }: { place: number; member: Member }) => {
  const name = [member.firstname, member.lastname].filter(Boolean).join(' ');
  return (
    <View style={styles.line}>
      <Text size={14} color={palette.slate} style={styles.place}>
        {place}
      </Text>
      <Touch label={name} disabled={!member.email} onPress={() => open('profileview', { email: member.email })}>
        <Avatar picture={member.image} />
      </Touch>
      <View>
        <Text font="bold" size={15} color={palette.ink}>
          {name}
        </Text>
        <Text size={12} color={palette.slate}>
          {member.team}
        </Text>
      </View>
    </View>
  );
};

export const RewardDetailsContent = ({ data, users, tab }: Props) =>
  tab === 1 ? (
    <LinkedText size={15} color={palette.ink} style={styles.text}>
      {data}
    </LinkedText>
  ) : (
    users.map((member, index) => <MemberRow key={member.email} place={index + 1} member={member} />)
  );

const styles = StyleSheet.create({
  text: { lineHeight: 23 },
  line: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12 },
  place: { minWidth: 20, textAlign: 'right' },
});
