import { ScrollView, StyleSheet, View } from 'react-native';
import { store, useAppSelector } from '#/app/store';
import { setFilter, setModalFilter } from '#/shared/actions';
import { Avatar } from '#/shared/common/Avatar';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { initialOf, useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { type InboxPerson, usePeopleRow } from './people';

const MAX_COUNT = 9;

function Circle({ person: { firstname, lastname, image } }: { person: InboxPerson }) {
  if (image) return <Avatar picture={image} size={40} />;
  return (
    <View style={[styles.circle, styles.unpictured]}>
      <Text font="bold" size={14} color={palette.white}>
        {firstname ? (initialOf(firstname) + initialOf(lastname)).toUpperCase() : ''}
      </Text>
    </View>
  );
}

function choose({ email: user, firstname, lastname, filter }: InboxPerson): void {
  store.dispatch(setFilter({ type: 'selectUser', user, firstname, lastname, filter }));
}

interface Props {
  unanswered: Readonly<Record<string, number>>;
  /** It's known whose threads the inbox shows. */
  isReady: boolean;
  /** The first threads have loaded. */
  hasLoaded: boolean;
}

/** Filters the inbox by person, and shows how many threads of each are unanswered. */
export function PeopleRow({ unanswered, isReady, hasLoaded }: Props) {
  const say = useSay();
  const people = usePeopleRow(hasLoaded);
  const filter = useAppSelector((state) => state.main.filter);
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.people}
    >
      <Touch
        label={filter ? say('Remove filter', 'ล้างตัวกรอง') : say('Filter', 'ตัวกรอง')}
        onPress={() => store.dispatch(filter ? setFilter(null) : setModalFilter(true))}
        style={[styles.circle, styles.filter, !isReady && styles.unseen]}
      >
        <Picture
          source={
            filter ? require('#/images/ic_close_20px.png') : require('#/images/filter_message/ic_filter_dark.png')
          }
          width={20}
          height={20}
          tint={palette.white}
        />
      </Touch>
      {people.map((person) => {
        const isChosen = filter?.user === person.email;
        const count = unanswered[person.email] ?? 0;
        return (
          <Touch
            key={person.email}
            label={`${person.firstname} ${person.lastname}${count > 0 ? `, ${say(`${count} waiting`, `รอคำตอบ ${count}`)}` : ''}`}
            chosen={isChosen}
            disabled={isChosen}
            onPress={() => choose(person)}
          >
            <View style={filter && !isChosen && styles.faint}>
              <Circle person={person} />
            </View>
            {count > 0 && (
              <View style={styles.badge}>
                <Text fixed font="bold" size={9} color={palette.ink}>
                  {count > MAX_COUNT ? `+${MAX_COUNT}` : count}
                </Text>
              </View>
            )}
          </Touch>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  people: { height: 60, alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  circle: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  filter: { backgroundColor: palette.petrol },
  unseen: { opacity: 0 },
  unpictured: { backgroundColor: '#565365' },
  faint: { opacity: 0.4 },
  badge: {
    position: 'absolute',
    right: -3,
    bottom: -3,
    minWidth: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    backgroundColor: palette.coral,
  },
});
