import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/shared/common/Avatar';
import { PeopleField } from '#/shared/common/PeopleField';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { findFilm, type Recipient } from '../recipients/someoneElse';

const GREY = 'rgba(0, 0, 0, 0.1)';

interface Props {
  /** Everybody who can be chosen. */
  people: readonly Recipient[];
  chosen?: Recipient;
  /** Whether the list of people is open. */
  open: boolean;
  onFocus(): void;
  onChoose(recipient: Recipient | undefined): void;
}

/** Finds the person to write to by name. */
export function RecipientField({ people, chosen, open, onFocus, onChoose }: Props) {
  const [query, setQuery] = useState('');
  if (!chosen) {
    return (
      <PeopleField
        text={query}
        placeholder="Select Recipient"
        suggestions={open ? findFilm(people, query) : []}
        onFocus={onFocus}
        onChangeText={setQuery}
        onChoose={(recipient) => {
          setQuery('');
          onChoose(recipient);
        }}
        background={GREY}
      />
    );
  }
  return (
    <View style={styles.chosen}>
      <Avatar picture={chosen.image} />
      <Text size={14} style={styles.name}>
        {chosen.title}
      </Text>
      <Touch label="Remove" reach={10} onPress={() => onChoose(undefined)}>
        <Picture source={require('#/images/ic_close_20px.png')} width={20} height={20} tint="#8C8C9A" />
      </Touch>
    </View>
  );
}

const styles = StyleSheet.create({
  chosen: {
    borderRadius: 6,
    backgroundColor: GREY,
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 10,
  },
  name: { flex: 1 },
});
