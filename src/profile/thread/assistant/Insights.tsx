import { StyleSheet, View } from 'react-native';
import { EngagementProgressCircle } from '#/shared/common/EngagementProgressCircle';
import { Picture } from '#/shared/common/Picture';
import { Spinner } from '#/shared/common/Spinner';
import { Text } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import type { ReplyInsights } from '../thread';
import { Box } from './Box';
import { scoreColor } from './score';

const factors = [
  ['Relevance', 'ตรงประเด็น'],
  ['Empathy', 'เข้าอกเข้าใจ'],
  ['Clarity', 'ชัดเจน'],
  ['Positivity', 'ความคิดบวก'],
] as const;

/** The score of the manager's reply. Without `insights` it's still loading. */
export function Insights({ insights }: { insights?: ReplyInsights }) {
  const say = useSay();
  const score = insights?.TotalRES ?? 0;
  return (
    <Box title="AI-Assisted Reply Insights">
      <View style={styles.row}>
        {insights ? (
          <EngagementProgressCircle
            value={score / 100}
            size={52}
            thickness={4}
            color={scoreColor(score)}
            unfilledColor="rgba(0, 0, 0, 0.1)"
            animationMethod="timing"
            shouldAnimateFirstValue
          >
            <Text font="bold" size={16} color={palette.ink}>
              {score}
            </Text>
          </EngagementProgressCircle>
        ) : (
          <View style={styles.wait}>
            <Spinner size="small" color={palette.violet} />
          </View>
        )}
        <View style={styles.factors}>
          {factors.map(([name, thai]) => (
            <View key={name} style={styles.factor}>
              <Picture
                source={require('#/images/profile_messages/ic_check.png')}
                width={16}
                height={16}
                tint={insights?.[name] ? undefined : palette.fog}
              />
              <Text size={12} color={insights?.[name] ? palette.ink : palette.slate}>
                {say(name, thai)}
              </Text>
            </View>
          ))}
        </View>
      </View>
      {insights ? (
        <Text size={13} color={palette.ink}>
          {[insights.Comments].flat()[0]}
        </Text>
      ) : (
        <View style={styles.bar} />
      )}
    </Box>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  wait: { width: 52, height: 52 },
  factors: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
  factor: { width: '50%', flexDirection: 'row', alignItems: 'center', gap: 6 },
  bar: { width: '70%', height: 14, borderRadius: 7, backgroundColor: palette.fog },
});
