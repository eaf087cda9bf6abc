import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { palette } from '#/shared/style/palette';
import { Avatar } from './Avatar';
import { Input } from './Input';
import { Text } from './Text';
import { Touch } from './Touch';

export interface Suggestion {
  email: string;
  title: string;
  image?: string;
  /** A smaller line under the name: the team, or what somebody is known for. */
  note?: string;
  /** Told by a dot where not everybody can be chosen. */
  available?: boolean;
}

interface RowProps<S> {
  person: S;
  onPress: (person: S) => void;
}

/** Somebody to choose from a list. */
export const PersonRow = <S extends Suggestion>({ person, onPress }: RowProps<S>) => (
  <Touch
    disabled={person.available === false}
    onPress={() => onPress(person)}
    style={[styles.row, person.available === false && styles.unavailable]}
  >
    <Avatar picture={person.image} />
    <View style={styles.name}>
      <Text size={14} color={palette.ink} numberOfLines={1}>
        {person.title}
      </Text>
      {person.note ? (
        <View style={styles.note}>
          {person.available !== undefined && (
            <View style={[styles.dot, { backgroundColor: person.available ? palette.leaf : '#F44336' }]} />
          )}
          <Text size={11} color={palette.smoke} numberOfLines={1}>
            {person.note}
          </Text>
        </View>
      ) : null}
    </View>
  </Touch>
);

interface Props<S> {
  text: string;
  onChangeText: (text: string) => void;
  /** Who fits the text; the list is open while there are any. */
  suggestions: readonly S[];
  onChoose: (person: S) => void;
  placeholder: string;
  onFocus?: () => void;
  autoFocus?: boolean;
  /** Of the field, where white would not be seen. */
  background?: string;
  style?: StyleProp<ViewStyle>;
}

/** Finds people by name: the list drops down over what lies below the field. */
export function PeopleField<S extends Suggestion>({
  text,
  suggestions,
  onChoose,
  placeholder,
  background = palette.white,
  style,
  ...input
}: Props<S>) {
  return (
    <View style={[styles.place, style]}>
      <Input
        {...input}
        value={text}
        placeholder={placeholder}
        autoCapitalize="none"
        autoCorrect={false}
        style={[styles.field, { backgroundColor: background }]}
      />
      {suggestions.length > 0 && (
        <ScrollView style={styles.list} keyboardShouldPersistTaps="always" nestedScrollEnabled>
          {suggestions.map((person) => (
            <PersonRow key={person.email} person={person} onPress={onChoose} />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { zIndex: 1 },
  field: { height: 50, paddingHorizontal: 12, borderRadius: 6 },
  list: {
    position: 'absolute',
    top: '100%',
    left: 0,
    right: 0,
    maxHeight: 180,
    marginTop: 2,
    borderRadius: 6,
    backgroundColor: palette.white,
    boxShadow: '0 4px 12px rgba(0, 0, 0, 0.2)',
  },
  row: { height: 45, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  unavailable: { opacity: 0.5 },
  name: { flex: 1 },
  note: { flexDirection: 'row', alignItems: 'center' },
  dot: { width: 8, height: 8, marginRight: 5, borderRadius: 4 },
});
