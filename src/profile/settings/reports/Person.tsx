import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/shared/common/Avatar';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { fullName } from '#/shared/people/names';
import type { KnownUser } from '#/shared/records/userRecord';
import { palette } from '#/shared/style/palette';
import type { ReportStatus } from './status';

interface Props {
  report: KnownUser;
  status: ReportStatus;
  /** Called for a tap on the picture. */
  onPress?: () => void;
}

/** A direct report, with a dot that shows whether they use the app. */
export const Person = ({ report, status, onPress }: Props) => (
  <View style={styles.person}>
    <View style={[styles.dot, { backgroundColor: status.color }]} />
    <Touch label={report.firstname} disabled={!onPress} onPress={onPress}>
      <Avatar picture={report.profilepic} size={28} />
    </Touch>
    <View style={styles.words}>
      <Text font="bold" size={14} color={palette.ink} numberOfLines={1}>
        {fullName(report)}
      </Text>
      {status.text ? (
        <Text size={12} color={palette.slate} numberOfLines={1}>
          {status.text}
        </Text>
      ) : null}
    </View>
  </View>
);

const styles = StyleSheet.create({
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  words: { flex: 1, gap: 1 },
});
