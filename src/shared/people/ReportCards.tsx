import { ScrollView, StyleSheet, View } from 'react-native';
import { Avatar } from '#/shared/common/Avatar';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';
import type { Person } from './';

const ROWS = 3;

function ReportCard({ person, chosen, onPress }: { person: Person; chosen: boolean; onPress(): void }) {
  return (
    <Touch chosen={chosen} onPress={onPress} style={[styles.card, chosen && styles.chosen]}>
      {chosen ? (
        <Picture source={require('#/images/iconGem.png')} width={28} height={28} />
      ) : (
        <Avatar picture={person.image} size={28} />
      )}
      <Text font="bold" size={14} color={palette.ink} numberOfLines={1} style={styles.name}>
        {person.title}
      </Text>
    </Touch>
  );
}

interface Props {
  reports: readonly Person[];
  /** E-mail addresses of the chosen people. */
  chosen: readonly string[];
  onPress(person: Person): void;
}

/** The user's direct reports, in columns that scroll sideways. */
export function ReportCards({ reports, chosen, onPress }: Props) {
  const columns = reports.flatMap((_, index) => (index % ROWS ? [] : [reports.slice(index, index + ROWS)]));
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.band}
      contentContainerStyle={styles.columns}
    >
      {columns.map((column) => (
        <View key={column[0]?.email} style={styles.column}>
          {column.map((person) => (
            <ReportCard
              key={person.email}
              person={person}
              chosen={chosen.includes(person.email)}
              onPress={() => onPress(person)}
            />
          ))}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  band: { height: 200, flexGrow: 0 },
  columns: { paddingHorizontal: 40, paddingTop: 16, gap: 10 },
  column: { gap: 8 },
  card: {
    width: 170,
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 10,
    borderRadius: 6,
    borderBottomWidth: 2,
    borderBottomColor: palette.fog,
    backgroundColor: palette.white,
  },
  chosen: { backgroundColor: palette.sun },
  name: { flex: 1 },
});
