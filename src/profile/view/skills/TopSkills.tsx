import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Text, useTextLanguage } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { useRecord } from '#/shared/reading';
import { palette } from '#/shared/style/palette';
import { Section } from '../page/Section';
import { readAchievements, readThaiSkills } from '../records';
import type { Profile } from '../useProfile';
import { endorsementsOf } from './endorsements';
import { Marks } from './Marks';

const COLLAPSED_COUNT = 5;

/** Skills that colleagues have endorsed in their feedback. */
export function TopSkills({ profile: { email, person } }: { profile: Profile }) {
  const say = useSay();
  const isThai = useTextLanguage() === 'th';
  const { record: names } = useRecord(readThaiSkills, isThai ? person.company : undefined);
  const { record } = useRecord(readAchievements, email);
  const [all, setAll] = useState(false);
  const skills = endorsementsOf(record?.endorsed ?? {}, names);
  if (skills.length === 0) return null;
  return (
    <Section
      title={say('Top Skills', 'สกิลเด่น')}
      note={say('unique peer feedback endorsements', 'ฟีดแบ็กรับรองจากเพื่อนร่วมงานที่เป็นเอกลักษณ์')}
    >
      {(all ? skills : skills.slice(0, COLLAPSED_COUNT)).map(({ name, value }) => (
        <Marks key={name} name={name} count={value} color={palette.lagoon} />
      ))}
      {skills.length > COLLAPSED_COUNT && (
        <Touch onPress={() => setAll(!all)} style={styles.more}>
          <Text size={13} color={palette.lagoon} style={styles.link}>
            {all ? 'view less' : say('view all', 'ดูทั้งหมด')}
          </Text>
        </Touch>
      )}
    </Section>
  );
}

const styles = StyleSheet.create({
  more: { alignSelf: 'flex-start', paddingVertical: 6 },
  link: { textDecorationLine: 'underline' },
});
