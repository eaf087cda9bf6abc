import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text, useTextLanguage } from '#/shared/common/Text';
import { type Company, useCompany } from '#/shared/company';
import { medals as drawn } from '#/shared/medals';
import { palette } from '#/shared/style/palette';
import { Section } from '../page/Section';
import type { Profile } from '../useProfile';

/** Returns a medal's name in the user's language, or else its general name or its key. */
export const getMedalName = ({ medals, medal }: Pick<Company, 'medal' | 'medals'>, key: string, language: string) =>
  medals?.[key]?.[language] ?? medal?.[key] ?? key;

/** The medals that a person has received from leaders. */
export function Medals({ profile: { person } }: { profile: Profile }) {
  const company = useCompany();
  const language = useTextLanguage();
  const medals = Object.entries(person.medal ?? {});
  if (medals.length === 0) return null;
  return (
    <Section title="Medals">
      <View style={styles.board}>
        <Picture source={require('#/images/profile/medal_backdrop.png')} fit="fill" style={StyleSheet.absoluteFill} />
        {medals.map(([key, { image, en, th }]) => (
          <View key={key} style={styles.medal}>
            <Picture source={image ?? drawn[key]?.on ?? null} width={56} height={60} />
            <Text font="bold" size={11} color={palette.white} numberOfLines={2} style={styles.name}>
              {image ? (language === 'th' && th) || en : getMedalName(company, key, language)}
            </Text>
          </View>
        ))}
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({
  board: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    paddingVertical: 20,
    paddingHorizontal: 16,
  },
  medal: { width: 84, alignItems: 'center', gap: 2, paddingVertical: 4 },
  name: { textAlign: 'center' },
});
