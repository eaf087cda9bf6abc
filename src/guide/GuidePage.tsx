import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import type { TourPage } from './tour';

/** A full-page picture with a sentence at its bottom. */
export function GuidePage({ page }: { page: TourPage }) {
  const say = useSay();
  return (
    <View style={styles.page}>
      <Picture source={page.picture} fit="cover" style={styles.picture} />
      <Text size={20} color={palette.white} style={[styles.sentence, { bottom: page.foot }]}>
        {say(page.english, page.thai)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: '#000000' },
  /** Short screens crop the sky, not the dark area behind the sentence. */
  picture: { position: 'absolute', bottom: 0, width: '100%', minHeight: '100%', aspectRatio: 375 / 812 },
  sentence: { position: 'absolute', left: 30, right: 30, lineHeight: 28, textAlign: 'center' },
});
