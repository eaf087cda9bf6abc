import { StyleSheet, View } from 'react-native';
import { useLanguage } from '#/app/store/language';
import { Text, TextLanguage } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { Box } from '../Box';
import { Arrows } from './Arrows';
import { type Improve, SkillAction } from './SkillAction';
import { SparkText } from './SparkText';
import type { SkillPlan, Sparks } from './spark';
import { useSparkPager } from './useSparkPager';

interface Props {
  sparks: Sparks;
  plan: SkillPlan;
  onImprove: (improve: Improve | undefined) => void;
  /** Called with the claimed coins, or with undefined if the server has refused them. */
  onClaim: (coins: number | undefined) => void;
}

/** Today's lesson of a learning plan, with the plan's progress and coins. */
export function SkillCard({ sparks, plan, onImprove, onClaim }: Props) {
  const turning = useSparkPager(sparks);
  const language = useLanguage();
  const { spark } = turning;
  if (!spark) return null;
  return (
    <TextLanguage.Provider value={language}>
      <Box style={styles.card}>
        <View style={styles.bar}>
          <View style={styles.head}>
            <Text font="bold" size={13} color={palette.white} numberOfLines={1} style={styles.title}>
              {plan.set_name}
            </Text>
            <Arrows {...turning} />
          </View>
          <Progress share={plan.delivered / plan.total} />
        </View>
        <SparkText spark={spark} />
        <SkillAction plan={plan} onImprove={onImprove} onClaim={onClaim} />
      </Box>
    </TextLanguage.Provider>
  );
}

function Progress({ share }: { share: number }) {
  const say = useSay();
  const percent = Math.round(share * 100);
  return (
    <>
      <View style={styles.track}>
        <View style={[styles.fill, { width: `${share * 100}%` }]} />
      </View>
      <Text size={11} color="rgba(255, 255, 255, 0.8)">
        {say(`${percent}% ${say('complete')}`, `สำเร็จแล้ว ${percent}%`)}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  card: { backgroundColor: '#530B6F' },
  bar: { gap: 6, paddingHorizontal: 16, paddingVertical: 10, backgroundColor: 'rgba(0, 0, 0, 0.2)' },
  head: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, marginRight: 12 },
  track: { height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  fill: { height: 4, borderRadius: 2, backgroundColor: palette.white },
});
