import { ScrollView, StyleSheet } from 'react-native';
import { VisuallyHiddenText } from '#/shared/common/VisuallyHiddenText';
import { useSay } from '#/shared/language';
import { type Person, PersonRow } from '#/shared/people';
import { ROW } from '#/shared/people/PersonRow';
import { palette } from '#/shared/style/palette';

const VISIBLE = 3;
const MOST = 50;

export interface Suggestion {
  person: Person;
  /** A smaller line under the name. */
  note?: string;
}

interface Props {
  suggestions: readonly Suggestion[];
  onChoose: (person: Person) => void;
}

/** Suggests colleagues to mention in a text. */
export function MentionPanel({ suggestions, onChoose }: Props) {
  const say = useSay();
  const { length } = suggestions;
  if (length === 0) return null;
  return (
    <ScrollView keyboardShouldPersistTaps="always" style={styles.panel}>
      <VisuallyHiddenText role="status">{say(`${length} found`, `พบ ${length} คน`)}</VisuallyHiddenText>
      {suggestions.slice(0, MOST).map(({ person, note }) => (
        <PersonRow key={person.email} person={person} note={note} onPress={onChoose} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  panel: { flexGrow: 0, maxHeight: VISIBLE * ROW + 16, paddingVertical: 8, backgroundColor: palette.white },
});
