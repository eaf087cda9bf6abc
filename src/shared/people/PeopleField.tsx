import { useMemo, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Avatar } from '#/shared/common/Avatar';
import { Input } from '#/shared/common/Input';
import { arrowKeyProps } from '#/shared/common/keyboardProps';
import { Picture } from '#/shared/common/Picture';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { ifAnotherFieldFocused } from './ifAnotherFieldFocused';
import { AwaitedPeople, PeopleList } from './PeopleList';
import type { RowDetails } from './PersonRow';
import type { Person } from './person';
import type { Colleague } from './records';
import { type Search, searchAmong } from './search';
import { usePeople } from './usePeople';

/** What stands in the field, and who was chosen with it. Any other letter drops the choice. */
export interface PersonChoice<P = Person> {
  text: string;
  person?: P;
}

export const noPerson: PersonChoice<never> = { text: '' };
export const choiceOf = <P extends Person>(person: P): PersonChoice<P> => ({ text: person.title, person });

interface Props<P extends Person> {
  value: PersonChoice<P>;
  onChange: (value: PersonChoice<P>) => void;
  placeholder: string;
  /** Who can be found; undefined while they are on their way, which the field says. */
  people: readonly P[] | undefined;
  search?: Search<P>;
  /** What stands under a name, and whether the person can be chosen. */
  details?: (person: P) => RowDetails;
  /** Whether people show; for a list that is open before anything is typed. */
  open?: boolean;
  onFocus?: () => void;
  autoFocus?: boolean;
  /** Shows the face of whom was chosen, and a cross that empties the field. */
  pictured?: boolean;
  /** Of the field, where white would not be seen. */
  background?: string;
  style?: StyleProp<ViewStyle>;
}

/** Finds somebody by name: the list opens below the field. */
export function PeopleField<P extends Person>({
  value,
  onChange,
  placeholder,
  people,
  search,
  details,
  open = true,
  pictured = false,
  background = palette.white,
  onFocus,
  style,
  ...input
}: Props<P>) {
  const say = useSay();
  const { letters, few, begins, alsoIn } = search ?? {};
  const find = useMemo(
    () => searchAmong(people, { letters, few, begins, alsoIn }),
    [people, letters, few, begins, alsoIn],
  );
  const [left, setLeft] = useState(false);
  const seeks = open && !value.person;
  const found = useMemo(() => (seeks && !left ? find(value.text) : []), [seeks, left, value, find]);
  // Also for whoever writes on in another field meanwhile, and would take the name for enough.
  const waits = !people && seeks && (few === 'everybody' || value.text.trim() !== '');
  return (
    <View {...arrowKeyProps} style={[styles.place, style]}>
      <Input
        {...input}
        onFocus={() => {
          setLeft(false);
          onFocus?.();
        }}
        onBlur={(event) => ifAnotherFieldFocused(event, () => setLeft(true))}
        value={value.text}
        onChangeText={(text) => onChange({ text })}
        placeholder={placeholder}
        autoCapitalize="none"
        autoCorrect={false}
        style={[styles.field, { backgroundColor: background }, pictured && styles.pictured]}
      />
      {pictured && value.person && (
        <View style={styles.face}>
          <Avatar picture={value.person.image} size={24} />
        </View>
      )}
      {pictured && value.text !== '' && (
        <Touch label={say('Clear', 'ล้าง')} onPress={() => onChange(noPerson)} style={styles.clear}>
          <Picture source={require('#/images/running_track/booster/btn_close_gray.png')} width={24} height={24} />
        </Touch>
      )}
      {waits && <AwaitedPeople />}
      {found.length > 0 && (
        <PeopleList people={found} details={details} onChoose={(person) => onChange(choiceOf(person))} />
      )}
    </View>
  );
}

/** `PeopleField` for everybody in the user's company; it loads them itself. */
export const ColleagueField = (props: Omit<Props<Colleague>, 'people'>) => (
  <PeopleField {...props} people={usePeople()} />
);

const styles = StyleSheet.create({
  /** In a dialog above the keyboard the list takes what room there is. */
  place: { flexShrink: 1 },
  field: { height: 50, paddingHorizontal: 12, borderRadius: 6 },
  pictured: { paddingHorizontal: 40 },
  face: { position: 'absolute', top: 13, left: 10, pointerEvents: 'none' },
  clear: { position: 'absolute', top: 13, right: 10 },
});
