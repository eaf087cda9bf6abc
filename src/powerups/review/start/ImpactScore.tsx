import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text, TextLanguage } from '#/shared/common/Text';
import type { Report } from '#/shared/people';
import { numberOr } from '#/shared/records/numberOr';
import { palette } from '#/shared/style/palette';
import { tints } from '../tints';

const bandOf = (score: number): keyof typeof tints => (score >= 70 ? 'good' : score >= 40 ? 'fair' : 'poor');

const trends = {
  up: require('#/images/power_up_gem/trending_up_16dp.png'),
  down: require('#/images/power_up_gem/trending_down_16dp.png'),
};

/** The person's impact score, and its trend since last week. */
export function ImpactScore({ person: { impact_rating, impact_rating_lastweek } }: { person: Report }) {
  const [now, before] = [numberOr(0, impact_rating), numberOr(0, impact_rating_lastweek)];
  const score = Math.round(now);
  const { color, backgroundColor } = tints[bandOf(score)];
  return (
    <TextLanguage.Provider value="en">
      <View style={styles.row}>
        <Text size={13} color={palette.ink}>
          Impact Score
        </Text>
        <View style={[styles.badge, { backgroundColor }]}>
          <Text font="bold" size={14} color={color} fixed>
            {score}
          </Text>
        </View>
        {now !== before && (
          <Picture
            source={now > before ? trends.up : trends.down}
            width={16}
            height={16}
            label={now > before ? 'higher than last week' : 'lower than last week'}
          />
        )}
      </View>
    </TextLanguage.Provider>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  badge: { minWidth: 28, height: 28, alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
});
