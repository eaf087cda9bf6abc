import { StyleSheet, View } from 'react-native';
import { models } from '#/app/models';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { type PowerSkillKey, powerSkill, powerSkills } from '#/shared/powerSkills';
import { luminous, palette } from '#/shared/style/palette';
import { deviceDay } from '#/shared/time';
import { skillStar } from '#/shared/writing/coachCard/stars';
import { type SkillGain, shareOf } from './skillGain';

const WIDTH = 198;

const trends = {
  rising: require('#/images/power_up_gem/trending_up_16dp.png'),
  falling: require('#/images/power_up_gem/trending_down_16dp.png'),
  flat: require('#/images/spark/trending_flat.png'),
};

/** Compares the ratings as displayed, with one decimal. */
function getImagesTrending(rating: string, average: string): number {
  if (rating === average) return trends.flat;
  return Number(rating) > Number(average) ? trends.rising : trends.falling;
}

/** Today's rating of the skill, and its average before. */
function ratingsOf(skill: string) {
  const [today] = models.find('PowerSkillRating', { date: deviceDay(), skill });
  return [today?.rating ?? 0, today?.previous_rating ?? 0].map((rating) => rating.toFixed(1)) as [string, string];
}

/** How far the trained skill is from its next level. */
export function SkillRow(gain: SkillGain) {
  const say = useSay();
  const { power_tag, points, goal } = gain;
  const key: PowerSkillKey = powerSkill(power_tag) ? (power_tag as PowerSkillKey) : 'ps_critical_thinking';
  const { name, colour } = powerSkill(power_tag) ?? { name: '', colour: 'rgba(0, 0, 0, 0.4)' };
  const iconColor = luminous(powerSkills[key].colour);
  const [rating, average] = ratingsOf(power_tag);
  return (
    <View style={styles.row}>
      <Picture source={powerSkills[key].icon} tint={iconColor} width={26} height={26} />
      <View style={styles.column}>
        <Text size={14} color={palette.white} style={styles.text}>
          {goal === undefined ? (
            <Text font="bold">{name}</Text>
          ) : (
            <>
              {say('You’re ', 'คุณยังขาด ')}
              <Text font="bold">
                {goal - points} {say('points', 'คะแนน')}
              </Text>
              {say(' away from ', ' จาก ')}
              <Text font="bold">
                {goal} {name}
              </Text>
            </>
          )}
        </Text>
        <View style={styles.track}>
          <View style={[styles.fill, { width: Math.floor(WIDTH * shareOf(gain)), backgroundColor: colour }]} />
        </View>
        <View style={styles.ratings}>
          <Picture source={skillStar(key, 5, 0)} tint={iconColor} width={16} height={16} />
          <Text font="bold" size={13} color={palette.white} style={styles.rating}>
            {rating}
          </Text>
          <Picture source={getImagesTrending(rating, average)} width={16} height={16} />
          <Text size={13} color="rgba(255, 255, 255, 0.7)">
            {say(`${average} avg rating`, `${average} เรตติ้งเฉลี่ย`)}
          </Text>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingVertical: 8 },
  column: { flex: 1, gap: 6 },
  text: { lineHeight: 20 },
  track: { width: WIDTH, height: 12, borderRadius: 10, overflow: 'hidden', backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  fill: { height: 12, borderRadius: 10 },
  ratings: { width: WIDTH, flexDirection: 'row', alignItems: 'center', gap: 4 },
  rating: { flex: 1 },
});
