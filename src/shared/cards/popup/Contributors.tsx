import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/shared/common/Avatar';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { openProfileReaction, type Place } from '../openProfileReaction';
import type { Contributor } from './readContributors';
import { Heading, Name } from './texts';

interface Props {
  contributors: readonly Contributor[];
  place: Place;
}

/** The other people who contributed, and what they are known for. */
export function Contributors({ contributors, place }: Props) {
  const say = useSay();
  return (
    <View style={styles.list}>
      <Heading>{say('About the contributors', 'เกี่ยวกับผู้มีส่วนร่วม')}</Heading>
      {contributors.map((person) => (
        <View key={person.email} style={styles.row}>
          <Touch label={person.firstname} onPress={() => openProfileReaction(person.email, place)}>
            <Avatar picture={person.image} />
          </Touch>
          <Text size={13} color={palette.ink} style={styles.line}>
            <Name of={person} />
            {` ${person.text}`}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  line: { flex: 1, lineHeight: 18 },
});
