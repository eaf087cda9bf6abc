import { useState } from 'react';
import { ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { findFilm, type Recipient } from '../recipients/someoneElse';

const Portrait = ({ recipient }: { recipient: Recipient }) => (
  <Picture
    source={recipient.image || require('#/images/profile_default.png')}
    width={32}
    height={32}
    fit="cover"
    style={styles.portrait}
  />
);

interface Props {
  /** Everybody who can be chosen. */
  people: readonly Recipient[];
  chosen?: Recipient;
  onFocus(): void;
  onChoose(recipient: Recipient | undefined): void;
  /** Whether the list of people is open. */
  open: boolean;
}

/** Finds the person to write to by name. */
export function RecipientField({ people, chosen, open, onFocus, onChoose }: Props) {
  const [query, setQuery] = useState('');
  if (chosen) {
    return (
      <View style={[styles.field, styles.chosen]}>
        <Portrait recipient={chosen} />
        <Text size={14} color="#080808" style={styles.name}>
          {chosen.title}
        </Text>
        <Touch label="Remove" reach={10} onPress={() => onChoose(undefined)}>
          <Picture source={require('#/images/ic_close_20px.png')} width={20} height={20} tint="#8C8C9A" />
        </Touch>
      </View>
    );
  }
  const choose = (recipient: Recipient) => {
    setQuery('');
    onChoose(recipient);
  };
  return (
    <View style={styles.place}>
      <TextInput
        value={query}
        placeholder="Select Recipient"
        placeholderTextColor="#6F6F7C"
        autoCapitalize="none"
        autoCorrect={false}
        onFocus={onFocus}
        onChangeText={setQuery}
        style={[styles.field, styles.input]}
      />
      {open && (
        <ScrollView style={styles.list} keyboardShouldPersistTaps="always">
          {findFilm(people, query).map((person) => (
            <Touch key={person.email} onPress={() => choose(person)} style={styles.row}>
              <Portrait recipient={person} />
              <View style={styles.name}>
                <Text size={14} color="#080808" numberOfLines={1}>
                  {person.title}
                </Text>
                <Text size={11} color="rgba(0, 0, 0, 0.5)" numberOfLines={1}>
                  {person.team_name}
                </Text>
              </View>
            </Touch>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { zIndex: 1 },
  field: { height: 42, borderRadius: 4, backgroundColor: 'rgba(0, 0, 0, 0.1)' },
  input: { paddingHorizontal: 12, fontFamily: 'Lato-Regular', fontSize: 14, color: '#080808' },
  chosen: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 8 },
  portrait: { borderRadius: 16 },
  name: { flex: 1 },
  list: {
    position: 'absolute',
    top: 42,
    left: 0,
    right: 0,
    maxHeight: 180,
    borderRadius: 4,
    backgroundColor: '#FFFFFF',
    boxShadow: '0 4px 12px rgba(0, 0, 0, 0.2)',
  },
  row: { height: 45, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 8 },
});
