import { StyleSheet, View } from 'react-native';
import { Text, useTextLanguage } from '#/shared/common/Text';
import type { CoreValue } from '#/shared/company';
import { valueNames } from '#/shared/language/nameIn';
import { palette } from '#/shared/style/palette';
import { styles as feed } from './FeedCard';

/** Shown instead of cards: placeholders in a new company, and nothing once the user has tried a filter. */
export function NoCards({ chosen, filtered }: { chosen: readonly CoreValue[]; filtered: boolean }) {
  if (chosen.length > 0) return <NoActivity values={chosen} />;
  if (filtered) return null;
  return (
    <>
      <Outline />
      <Outline />
    </>
  );
}

function NoActivity({ values }: { values: readonly CoreValue[] }) {
  const language = useTextLanguage();
  return (
    <View style={feed.card}>
      <Text font="bold" size={14} color={palette.ink}>
        #ourvalues
      </Text>
      <Text size={13} color={palette.ink}>
        {'No activity for '}
        <Text font="bold" size={13} color={palette.lagoon}>
          {valueNames(values, language).join(' ')}
        </Text>
      </Text>
      <Text size={13} color={palette.ink}>
        Be the first to use it!
      </Text>
    </View>
  );
}

const Outline = () => (
  <View style={feed.card} aria-hidden>
    <View style={styles.line}>
      <View style={styles.picture} />
      <View style={styles.words}>
        <View style={styles.word} />
        <View style={styles.word} />
      </View>
      <View style={[styles.picture, styles.pale]} />
    </View>
    <View style={styles.line}>
      <View style={styles.pill} />
      <View style={styles.pill} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 10 },
  picture: { width: 32, height: 32, borderRadius: 16, backgroundColor: palette.fog },
  pale: { backgroundColor: palette.mist },
  words: { flex: 1, gap: 6 },
  word: { height: 16, borderRadius: 4, backgroundColor: palette.fog },
  pill: { width: 44, height: 24, borderRadius: 12, backgroundColor: palette.fog },
});
