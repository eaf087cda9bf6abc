import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Input } from '#/shared/common/Input';
import { Text } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { type Report, searchAmong } from '#/shared/people';
import type { ReviewStatus } from '#/shared/review/reviewStatus';
import { palette } from '#/shared/style/palette';
import { ReportCard } from './ReportCard';

const BAR = 160;
/** Number of people from which a search field is shown. */
const WORTH_A_SEARCH = 5;

const emailOf = ({ email }: Report) => email;

interface Props {
  reports: readonly Report[];
  statusOf: (person: Report) => ReviewStatus;
  teamOf: (person: Report) => string;
  onChoose: (person: Report) => void;
}

/** The manager's direct reports, and how many reviews are pending. */
export function DirectReports({ reports, statusOf, teamOf, onChoose }: Props) {
  const say = useSay();
  const { width } = useWindowDimensions();
  const [search, setSearch] = useState('');
  const count = (status: ReviewStatus) => reports.filter((person) => statusOf(person) === status).length;
  const [completed, overdue] = [count('completed'), count('overdue')];
  const open = count('pending') + overdue;
  const found = searchAmong(reports, { few: 'everybody', alsoIn: emailOf })(search);
  return (
    <View style={styles.list}>
      {completed > 0 && (
        <View
          accessible
          role="progressbar"
          aria-valuenow={completed}
          aria-valuemax={reports.length}
          aria-label={say('Completed', 'เสร็จแล้ว')}
          style={styles.bar}
        >
          <View style={[styles.done, { width: (BAR * completed) / reports.length }]} />
        </View>
      )}
      <Text size={14} color={palette.white} style={styles.count}>
        {say(
          `${open} ${say('reviews pending')} (${overdue} ${say('overdue')})`,
          `มี ${open} รีวิวค้างอยู่ (เกินกำหนด ${overdue})`,
        )}
      </Text>
      {reports.length >= WORTH_A_SEARCH && (
        <Input
          value={search}
          onChangeText={setSearch}
          placeholder={say('Search direct reports….', 'ค้นหาพนักงาน...')}
          placeholderTextColor="rgba(255, 255, 255, 0.7)"
          autoCapitalize="none"
          autoCorrect={false}
          style={styles.search}
        />
      )}
      <View style={styles.cards}>
        {found.map((person) => (
          <ReportCard
            key={person.email}
            person={person}
            team={teamOf(person)}
            status={statusOf(person)}
            width={(width - 48) / 2}
            onPress={() => onChoose(person)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { alignItems: 'center' },
  bar: { width: BAR, height: 8, marginBottom: 12, borderRadius: 6, backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  done: { height: 8, borderRadius: 6, backgroundColor: '#F9526C' },
  count: { textAlign: 'center' },
  search: {
    width: 260,
    height: 36,
    marginTop: 16,
    paddingHorizontal: 16,
    borderRadius: 18,
    color: palette.white,
    textAlign: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
  cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 16, marginTop: 24 },
});
