import { useState } from 'react';
import { View } from 'react-native';
import { type Colleague, ColleagueField, choiceOf, PeopleList, type PersonChoice, usePeople } from '#/shared/people';
import { useRecord } from '#/shared/reading';
import { useUser } from '#/shared/user';
import { lastRecognised } from './lastRecognised';
import { readRecognised, readRecommendations } from './records';

interface Props {
  value: PersonChoice<Colleague>;
  onChange: (value: PersonChoice<Colleague>) => void;
  /** The user has moved on to another field. */
  left: boolean;
  onEnter: () => void;
}

/** Searches for the recipient. Recommends colleagues until the user types. */
export function RecipientField({ value, onChange, left, onEnter }: Props) {
  const email = useUser()?.email;
  const { record: recognised = {} } = useRecord(readRecognised, email);
  const { record: recommendations = [] } = useRecord(readRecommendations, email);
  const people = usePeople();
  const [entered, setEntered] = useState(false);
  const texts = new Map(recommendations.map(({ email_to, text }) => [email_to, text]));
  const offered = [...texts.keys()].flatMap((address) => people?.find((person) => person.email === address) ?? []);
  return (
    <View>
      <ColleagueField
        placeholder="Name of Recipient"
        value={value}
        onChange={onChange}
        details={(person) => ({ note: lastRecognised(person.firstname ?? '', recognised[person.email]) })}
        onFocus={() => {
          setEntered(true);
          onEnter();
        }}
      />
      {entered && !left && value.text === '' && offered.length > 0 && (
        <PeopleList
          heading="RECOMMENDATIONS"
          people={offered}
          among={people}
          details={(person) => ({ note: texts.get(person.email) })}
          onChoose={(person) => onChange(choiceOf(person))}
        />
      )}
    </View>
  );
}
