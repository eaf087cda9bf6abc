import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/shared/common/Avatar';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay, type Wording } from '#/shared/language';
import { type Report, shortName } from '#/shared/people';
import type { ReviewStatus } from '#/shared/review/reviewStatus';
import { palette } from '#/shared/style/palette';
import { tints } from '../tints';

const looks: Record<ReviewStatus, { text: Wording; tint: keyof typeof tints }> = {
  completed: { text: ['Completed', 'เสร็จแล้ว'], tint: 'good' },
  pending: { text: ['Pending', 'ค้างอยู่'], tint: 'fair' },
  overdue: { text: ['Overdue', 'เกินกำหนด'], tint: 'poor' },
};

interface Props {
  person: Report;
  /** Name of the person's team. */
  team: string;
  status: ReviewStatus;
  width: number;
  onPress: () => void;
}

/** A direct report, with the status of their review. */
export function ReportCard({ person, team, status, width, onPress }: Props) {
  const say = useSay();
  const { text, tint } = looks[status];
  const { color, backgroundColor } = tints[tint];
  return (
    <Touch onPress={onPress} style={[styles.card, { width }]}>
      <View style={styles.row}>
        <Avatar picture={person.profilepic_small || person.image} size={32} />
        <View style={styles.names}>
          <Text font="bold" size={14} color={palette.ink} numberOfLines={1}>
            {shortName(person.title)}
          </Text>
          <Text size={11} color={palette.slate} numberOfLines={1}>
            {team}
          </Text>
        </View>
      </View>
      <View style={[styles.row, styles.foot]}>
        <View style={[styles.badge, { backgroundColor }]}>
          <Text font="medium" size={12} color={color}>
            {say(...text)}
          </Text>
        </View>
        <Picture
          source={require('#/images/power_up_gem/ic_right_arrow_16px.png')}
          width={16}
          height={16}
          style={status === 'completed' && styles.faint}
        />
      </View>
    </Touch>
  );
}

const styles = StyleSheet.create({
  card: {
    minHeight: 89,
    justifyContent: 'space-between',
    gap: 8,
    padding: 10,
    borderRadius: 8,
    borderBottomWidth: 3,
    borderBottomColor: '#ADADAD',
    backgroundColor: palette.white,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  foot: { justifyContent: 'space-between' },
  names: { flex: 1 },
  badge: { paddingHorizontal: 8, paddingVertical: 3, borderRadius: 6 },
  faint: { opacity: 0.4 },
});
