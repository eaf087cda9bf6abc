import { StyleSheet } from 'react-native';
import { Text, TextLanguage } from '#/shared/common/Text';
import { Toast } from '#/shared/common/Toast';
import { useCompany } from '#/shared/company';
import { userDay } from '#/shared/time';
import type { Profile } from '../useProfile';
import { tenure } from './tenure';

/** Shows how long the person has been in the company, and how many have joined since. Always in English. */
export function Joined({ profile: { person } }: { profile: Profile }) {
  const { timezone } = useCompany();
  if (!person.workdate) return null;
  return (
    <TextLanguage.Provider value="en">
      <Toast>
        {tenure(person.workdate, userDay(timezone))} •{' '}
        <Text style={styles.share}>{person.workdate_percent ?? 0}% joined after</Text>
      </Toast>
    </TextLanguage.Provider>
  );
}

const styles = StyleSheet.create({ share: { fontStyle: 'italic' } });
