import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Avatar } from '#/shared/common/Avatar';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { getFormatName, type Person, refetchPeople, usePeople } from '#/shared/people';
import { useRecord } from '#/shared/reading';
import { palette } from '#/shared/style/palette';
import { ReviewerPicker } from './ReviewerPicker';
import { readReviews } from './records';

const MAX_REVIEWERS = 2;

interface Props {
  chosen: readonly Person[];
  onChange(chosen: readonly Person[]): void;
}

const Chip = ({ person, onRemove }: { person: Person; onRemove(): void }) => (
  <View style={styles.chip}>
    <Avatar picture={person.image} size={24} />
    <Text size={14} color={palette.ink}>
      {getFormatName(person.title)}
    </Text>
    <Touch label={useSay()(`Remove ${person.title}`, `ลบ ${person.title}`)} onPress={onRemove}>
      <Picture source={require('#/images/ic_close_20px.png')} width={16} height={16} tint={palette.slate} />
    </Touch>
  </View>
);

/** Up to two colleagues who are asked for feedback. */
export function Reviewers({ chosen, onChange }: Props) {
  const say = useSay();
  const people = usePeople(refetchPeople);
  const { record: reviews } = useRecord(readReviews);
  // Undefined until the reviews have loaded, because they decide who can be asked.
  const free = reviews && people?.filter(({ email }) => chosen.every((one) => one.email !== email));
  const [picking, setPicking] = useState(false);
  const missing = MAX_REVIEWERS - chosen.length;
  const add = ({ email, title, image }: Person) => {
    setPicking(false);
    if (chosen.length < MAX_REVIEWERS) onChange([...chosen, { title, email, image }]);
  };
  return (
    <>
      <Text size={14} color={palette.white} style={styles.count}>
        {say('Select who to get feedback from', 'เลือกคนที่คุณอยากได้รับฟีดแบ็ก')}: ({chosen.length}/{MAX_REVIEWERS})
      </Text>
      <ScrollView
        horizontal
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        style={styles.row}
        contentContainerStyle={styles.chips}
      >
        {chosen.map((person) => (
          <Chip
            key={person.email}
            person={person}
            onRemove={() => onChange(chosen.filter(({ email }) => email !== person.email))}
          />
        ))}
        {Array.from({ length: missing }, (_, slot) => (
          // oxlint-disable-next-line react/no-array-index-key -- the empty slots are interchangeable
          <Touch key={slot} onPress={() => setPicking(true)} style={[styles.chip, styles.free]}>
            <Text size={14} color={palette.white}>
              + {say('Add Reviewer', 'เพิ่มชื่อ')}
            </Text>
          </Touch>
        ))}
      </ScrollView>
      {picking && (
        <ReviewerPicker people={free} reviews={reviews ?? []} onChoose={add} onClose={() => setPicking(false)} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  count: { marginHorizontal: 40 },
  row: { flexGrow: 0 },
  chips: { paddingHorizontal: 40, paddingTop: 8, gap: 8 },
  chip: {
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 10,
    borderRadius: 18,
    backgroundColor: palette.white,
  },
  free: { backgroundColor: 'rgba(255, 255, 255, 0.2)' },
});
