import { useMemo, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Avatar } from '#/shared/common/Avatar';
import { Input } from '#/shared/common/Input';
import { arrowKeyProps } from '#/shared/common/keyboardProps';
import { Picture } from '#/shared/common/Picture';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { useBackCloses } from '#/shared/scene/hooks';
import { palette } from '#/shared/style/palette';
import { ifAnotherFieldFocused } from './ifAnotherFieldFocused';
import { AwaitedPeople, PeopleList } from './PeopleList';
import type { RowDetails } from './PersonRow';
import type { Person } from './person';
import type { Colleague } from './records';
import { type Search, searchAmong } from './search';
import { usePeople } from './usePeople';

/** The field's text, and the chosen person. Typing removes the choice. */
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
  /** Everyone who can be found; undefined while they load, which the field shows. */
  people: readonly P[] | undefined;
  search?: Search<P>;
  /** Returns what a row shows below the name, and whether the person can be chosen. */
  details?: (person: P) => RowDetails;
  /** False hides the list, for fields that show it before the user types. */
  open?: boolean;
  onFocus?: () => void;
  autoFocus?: boolean;
  /** Shows the chosen person's picture, and a button that clears the field. */
  pictured?: boolean;
  /** Background colour of the field, for white pages. */
  background?: string;
  style?: StyleProp<ViewStyle>;
}

/** A field that finds people by name, and lists them below itself. */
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
  const [isClosed, setClosed] = useState(false);
  const isSearching = open && !value.person;
  const found = useMemo(() => (isSearching && !isClosed ? find(value.text) : []), [isSearching, isClosed, value, find]);
  useBackCloses(found.length > 0, () => setClosed(true));
  // Also shows when the focus has moved on: the user could think that typing a name is enough.
  const isLoading = !people && isSearching && (few === 'everybody' || value.text.trim() !== '');
  return (
    <View {...arrowKeyProps} style={[styles.container, style]}>
      <Input
        {...input}
        onFocus={() => {
          setClosed(false);
          onFocus?.();
        }}
        onBlur={(event) => ifAnotherFieldFocused(event, () => setClosed(true))}
        value={value.text}
        onChangeText={(text) => {
          setClosed(false);
          onChange({ text });
        }}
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
      {isLoading && <AwaitedPeople />}
      {found.length > 0 && (
        <PeopleList people={found} among={people} details={details} onChoose={(person) => onChange(choiceOf(person))} />
      )}
    </View>
  );
}

/** A `PeopleField` for everyone in the user's company, which it loads itself. */
export const ColleagueField = (props: Omit<Props<Colleague>, 'people'>) => (
  <PeopleField {...props} people={usePeople()} />
);

const styles = StyleSheet.create({
  /** Lets the list shrink in a dialog above the keyboard. */
  container: { flexShrink: 1 },
  field: { height: 50, paddingHorizontal: 12, borderRadius: 6 },
  pictured: { paddingHorizontal: 40 },
  face: { position: 'absolute', top: 13, left: 10, pointerEvents: 'none' },
  clear: { position: 'absolute', top: 13, right: 10 },
});
