import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '#/shared/common/Spinner';
import { Text } from '#/shared/common/Text';
import { WebPage } from '#/shared/common/WebPage';
import { useSay } from '#/shared/language';
import { useRecord } from '#/shared/reading';
import { tokenLink } from '#/shared/services/tokenLink';
import { palette } from '#/shared/style/palette';
import type { Profile } from '../useProfile';

const HEIGHT = 400;

/** The URL contains the person in encrypted form. */
const readMapUrl = (company: string, email: string): Promise<string> =>
  tokenLink('relationshipMap', `${company}===${email}`);

/** A map of the colleagues with whom a person interacts most. */
export function ProfileRelationshipsTab({ profile: { person } }: { profile: Profile }) {
  const say = useSay();
  const { record: url } = useRecord(readMapUrl, person.company, person.email);
  const [loaded, setLoaded] = useState(false);
  return (
    <View style={styles.map}>
      {url && (
        <WebPage
          url={url}
          onLoad={() => setLoaded(true)}
          label={say('Relationships', 'ความสัมพันธ์')}
          style={{ height: HEIGHT }}
        />
      )}
      {!loaded && (
        <View style={styles.wait}>
          <Spinner size="large" />
        </View>
      )}
      <Text size={10} color={palette.slate} style={styles.caption}>
        {say('Powered by recent recognition and peer feedback data', 'ขับเคลื่อนโดยการชื่นชมล่าสุด และการประเมินจากเพื่อนร่วมงาน')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  map: { height: HEIGHT },
  wait: { ...StyleSheet.absoluteFill, backgroundColor: palette.white },
  caption: { position: 'absolute', top: 8, left: 0, right: 0, textAlign: 'center', pointerEvents: 'none' },
});
