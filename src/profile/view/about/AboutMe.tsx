import { StyleSheet, View } from 'react-native';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';
import { Section } from '../page/Section';
import type { Profile } from '../useProfile';

/** A colleague's introduction. */
export const AboutMe = ({ profile: { person } }: { profile: Profile }) =>
  person.introduce ? (
    <Section title="About me">
      <View style={styles.box}>
        <Text size={15} color={palette.ink} style={styles.text}>
          {person.introduce}
        </Text>
      </View>
    </Section>
  ) : null;

const styles = StyleSheet.create({
  box: { padding: 14, borderRadius: 10, backgroundColor: palette.mist },
  text: { lineHeight: 22 },
});
