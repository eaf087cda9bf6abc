import { useState } from 'react';
import { ScrollView } from 'react-native';
import { useAppSelector } from '#/app/store';
import { personOf } from '#/shared/people/person';
import { readTeamNames } from '#/shared/people/teams';
import { userIn } from '#/shared/people/users';
import { useRecord } from '#/shared/reading';
import { readUser } from '#/shared/records/user';
import { useUser } from '#/shared/user';
import { FoundPerson, Heading } from './FoundPerson';
import { recentEmails, removeRecentPerson } from './recent';

const readUsers = (emails: readonly string[]) => Promise.all(emails.map(readUser));

/** Shown before the user types: their own profile, and those that they have opened from here. */
export function RecentPeople({ onOpen }: { onOpen: (email: string) => void }) {
  const user = useUser();
  const [opened] = useState(recentEmails);
  const [removed, setRemoved] = useState<readonly string[]>([]);
  const { record: teams = {} } = useRecord(readTeamNames, user?.company);
  const all = useAppSelector((state) => state.main.all_users);
  const { record: users = opened.map((email) => userIn(all, email)) } = useRecord(readUsers, opened);
  // Former colleagues have a record without an e-mail address.
  const recent = users.flatMap((record) => (record?.email && !removed.includes(record.email) ? personOf(record) : []));
  const onRemove = (email: string) => {
    removeRecentPerson(email);
    setRemoved([...removed, email]);
  };
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <Heading>MY PROFILE</Heading>
      {user && (
        <FoundPerson person={{ ...personOf(user), image: user.profilepic ?? '' }} team={user.team} onOpen={onOpen} />
      )}
      {opened.length > 0 && <Heading>RECENT</Heading>}
      {recent.map((person) => (
        <FoundPerson
          key={person.email}
          person={person}
          team={teams[person.team ?? '']}
          onOpen={onOpen}
          onRemove={onRemove}
        />
      ))}
    </ScrollView>
  );
}
