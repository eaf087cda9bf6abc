import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text, useTextLanguage } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { nameIn } from '#/shared/language/nameIn';
import { PersonPicture } from '#/shared/people/PersonPicture';
import { useNameOf } from '#/shared/people/useNameOf';
import { palette } from '#/shared/style/palette';
import { SummaryCard } from './SummaryCard';
import type { ValueFigures } from './summary';

interface Props {
  value: ValueFigures;
  /** E-mail addresses, or their database keys. */
  givers: readonly string[];
  chosen: boolean;
  /** Undefined for a value that the company no longer has. */
  onChoose?: () => void;
}

/** One company value: its score, who uses it most, and a button that filters the feed by it. */
export function ValueCard({ value, givers, chosen, onChoose }: Props) {
  const say = useSay();
  const language = useTextLanguage();
  const { particular, score = 0 } = value;
  const name = nameIn(value, language);
  const description = particular?.[language] ?? particular?.en ?? '';
  const nameOf = useNameOf();
  const emails = givers.map((giver) => giver.replaceAll('||', '.'));
  const texts = [
    `${name}: ${score}.`,
    description,
    emails.length > 0 && `Top Givers: ${emails.map(nameOf).join(', ')}`,
  ];
  return (
    <SummaryCard
      colours={[palette.white, '#FED8F4', '#D0B5FC']}
      stops={[0.4, 0.75, 1]}
      ground={palette.white}
      opacity={0.7}
    >
      <View accessible role="img" aria-label={texts.filter(Boolean).join(' ')} style={styles.texts}>
        <Text font="bold" size={13} color={palette.grape} numberOfLines={1}>
          {name}
        </Text>
        <View style={styles.middle}>
          <Text font="bold" size={10} color={palette.ink} style={styles.score}>
            {score}
          </Text>
          <Gauge score={score} />
          <Text size={11} color={palette.ink} numberOfLines={language === 'th' ? 4 : 5} style={styles.description}>
            {description}
          </Text>
        </View>
      </View>
      <View style={styles.bottom}>
        {emails.length > 0 && <TopGivers emails={emails} />}
        {onChoose && (
          <Touch
            role="checkbox"
            label={`${say('Select', 'เลือก')} ${name}`}
            chosen={chosen}
            onPress={onChoose}
            style={styles.choose}
          >
            <Picture
              source={chosen ? require('#/images/ic_unselect_12px.png') : require('#/images/ic_select_12px.png')}
              width={12}
              height={12}
              tint={palette.grape}
            />
            <Text font="bold" size={11} color={palette.grape}>
              {chosen ? 'Unselect' : 'Select'}
            </Text>
          </Touch>
        )}
      </View>
    </SummaryCard>
  );
}

const Gauge = ({ score }: { score: number }) => (
  <LinearGradient colors={['#59E860', '#FFDA80', '#FA1100']} style={styles.gauge}>
    <View style={[styles.marker, { bottom: 0.61 * Math.round(10 * Math.max(0, score)) }]} />
  </LinearGradient>
);

const TopGivers = ({ emails }: { emails: readonly string[] }) => (
  <View aria-hidden style={styles.top}>
    <Text font="bold" size={11} color={palette.grape}>
      Top Givers
    </Text>
    <View style={styles.givers}>
      {emails.map((email, index) => (
        <View key={email} style={[styles.giver, index > 0 && styles.overlap]}>
          <PersonPicture email={email} size={18} />
        </View>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  texts: { flex: 1 },
  middle: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6, paddingTop: 2 },
  score: { minWidth: 16, textAlign: 'right' },
  gauge: { width: 6, height: 70, borderRadius: 3 },
  marker: {
    position: 'absolute',
    left: -1,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: palette.white,
    boxShadow: '0 0 2px rgba(0, 0, 0, 0.5)',
  },
  description: { flex: 1, marginLeft: 4 },
  bottom: { height: 20, flexDirection: 'row', alignItems: 'center', gap: 6 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  givers: { flexDirection: 'row' },
  giver: { padding: 1, borderRadius: 10, backgroundColor: '#C1E5FD' },
  overlap: { marginLeft: -8 },
  choose: { marginLeft: 'auto', flexDirection: 'row', alignItems: 'center', gap: 4 },
});
