import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/shared/common/Avatar';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { palette, signal } from '#/shared/style/palette';
import type { Person } from './person';

export const ROW = 45;

/** What a screen adds to a person's row. */
export interface RowDetails {
  /** Smaller text below the name, such as the team. */
  note?: string;
  /** Whether the person can be chosen. Shows as a coloured dot if it's set. */
  available?: boolean;
  /** Colour of the house, which shows as a dot on the picture. */
  house?: string;
}

interface Props<P> extends RowDetails {
  person: P;
  onPress: (person: P) => void;
}

/** A person who can be chosen from a list. */
export const PersonRow = <P extends Person>({ person, note, available, house, onPress }: Props<P>) => (
  <Touch
    disabled={available === false}
    onPress={() => onPress(person)}
    style={[styles.row, available === false && styles.unavailable]}
  >
    <View>
      <Avatar picture={person.image} />
      {house && <View style={[styles.house, { backgroundColor: house }]} />}
    </View>
    <View style={styles.name}>
      <Text size={14} color={palette.ink} numberOfLines={1}>
        {person.title}
      </Text>
      {note ? (
        <View style={styles.note}>
          {available !== undefined && (
            <View style={[styles.dot, { backgroundColor: available ? palette.leaf : signal.red }]} />
          )}
          <Text size={11} color={palette.slate} numberOfLines={1}>
            {note}
          </Text>
        </View>
      ) : null}
    </View>
  </Touch>
);

const styles = StyleSheet.create({
  row: { height: ROW, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  unavailable: { opacity: 0.5 },
  house: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: palette.white,
  },
  name: { flex: 1 },
  note: { flexDirection: 'row', alignItems: 'center' },
  dot: { width: 8, height: 8, marginRight: 5, borderRadius: 4 },
});
