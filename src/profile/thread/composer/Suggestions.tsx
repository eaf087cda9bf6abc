import { useMemo } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { type Person, PersonRow, searchAmong, usePeople } from '#/shared/people';
import { ROW } from '#/shared/people/PersonRow';
import { readTeamNames } from '#/shared/people/teams';
import { useRecord } from '#/shared/reading';
import { palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';
import { readLineAbove } from './managementLine';

const VISIBLE = 3;

interface Row {
  person: Person;
  role?: string;
}

/** Whom a keyword finds; without one those above the user, and the people of HR. */
function useRows(keyword: string): readonly Row[] {
  const user = useUser();
  const people = usePeople();
  const search = useMemo(() => searchAmong(people, { letters: 1 }), [people]);
  const { record: above = [] } = useRecord(readLineAbove, user?.email, user?.boss || undefined);
  if (keyword) return search(keyword).map((person) => ({ person }));
  const hr = people.filter(({ user_type, email }) => user_type === 'hr' && !above.some((it) => it.email === email));
  return [
    ...above.map((person) => ({ person, role: person.role })),
    ...hr.map((person) => ({ person, role: 'HR — ' })),
  ];
}

interface Props {
  keyword: string;
  onChoose: (person: Person) => void;
}

/** Colleagues whom a reply can name. */
export function Suggestions({ keyword, onChoose }: Props) {
  const rows = useRows(keyword);
  const { record: teams = {} } = useRecord(readTeamNames, useUser()?.company);
  if (rows.length === 0) return null;
  return (
    <ScrollView keyboardShouldPersistTaps="always" style={styles.panel}>
      {rows.slice(0, 50).map(({ person, role = '' }) => {
        const team = teams[person.team ?? ''];
        return <PersonRow key={person.email} person={person} note={team && role + team} onPress={onChoose} />;
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  panel: { flexGrow: 0, maxHeight: VISIBLE * ROW + 16, paddingVertical: 8, backgroundColor: palette.white },
});
