import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/shared/common/Avatar';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { noPerson, PeopleField, type PersonChoice } from '#/shared/people';
import { palette } from '#/shared/style/palette';
import type { Recipient } from '../recipients/otherRecipients';

const GREY = palette.mist;

interface Props {
  /** All possible recipients, once they have loaded. */
  people: readonly Recipient[] | undefined;
  value: PersonChoice<Recipient>;
  onChange(value: PersonChoice<Recipient>): void;
  /** Whether the list of people is open. */
  open: boolean;
  onFocus(): void;
}

/** Field to search for the recipient by name. */
export function RecipientField({ value, onChange, ...field }: Props) {
  const say = useSay();
  const { person } = value;
  if (!person) {
    return (
      <PeopleField
        {...field}
        placeholder="Select Recipient"
        search={{ few: 'everybody' }}
        details={({ note }) => ({ note })}
        value={value}
        onChange={onChange}
        background={GREY}
      />
    );
  }
  return (
    <View style={styles.chosen}>
      <Avatar picture={person.image} />
      <Text size={14} color={palette.ink} style={styles.name}>
        {person.title}
      </Text>
      <Touch label={say('Remove', 'ลบ')} onPress={() => onChange(noPerson)}>
        <Picture source={require('#/images/ic_close_20px.png')} width={20} height={20} tint={palette.slate} />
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
