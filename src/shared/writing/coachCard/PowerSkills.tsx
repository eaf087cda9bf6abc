import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { loadingLabel, Spinner } from '#/shared/common/Spinner';
import { Text } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { type PowerSkillKey, powerSkill } from '#/shared/powerSkills';
import { palette } from '#/shared/style/palette';
import type { Meters, SkillRating } from '../meters';
import { Title } from './cardParts';
import { skillDescription } from './description';
import { skillStar } from './stars';

const places = [0, 1, 2, 3, 4];

function Skill({ name, score }: SkillRating) {
  const say = useSay();
  const skill = powerSkill(name);
  /** As the pictures show it, in half stars. */
  const stars = Math.floor(2 * score) / 2;
  return (
    <View style={styles.skill}>
      {skill && <Picture source={skill.icon} width={24} height={24} />}
      <Text font="medium" size={14} color={palette.ink} style={styles.name}>
        {skill && say(skill.name, skill.thai)}
      </Text>
      <View accessible role="img" aria-label={say(`${stars} of 5`, `${stars} จาก 5`)} style={styles.stars}>
        {skill &&
          places.map((place) => (
            <Picture key={place} source={skillStar(name as PowerSkillKey, score, place)} width={16} height={16} />
          ))}
      </View>
    </View>
  );
}

const Waiting = () => (
  <View accessible accessibilityLabel={useSay()(...loadingLabel)} style={styles.waiting}>
    <View style={styles.bar} />
    <View style={styles.bar} />
    <View style={[styles.bar, styles.lastBar]} />
  </View>
);

/** The skill that the text shows, and how well. */
export function PowerSkills({ meters }: { meters: Meters }) {
  const say = useSay();
  const { powerSkill: found, powerSkillLoading: loading } = meters;
  const description = skillDescription(meters);
  return (
    <View>
      <Title>{say('Power Skills', 'ทักษะ')}</Title>
      {found.map((item) => (
        <Skill key={item.name} {...item} />
      ))}
      {!found.length && loading && (
        <View style={styles.spinner}>
          <Spinner size="small" />
        </View>
      )}
      {!found.length && !loading && (
        <Text size={14} color={palette.ink} style={styles.none}>
          No power skills detected
        </Text>
      )}
      {description === 'waiting' && <Waiting />}
      {Array.isArray(description) && (
        <Text size={14} color={palette.ink} style={styles.none}>
          {say(description[0], description[1])}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  skill: { flexDirection: 'row', alignItems: 'center', marginTop: 8, minHeight: 24 },
  name: { flex: 1, marginHorizontal: 8 },
  stars: { width: 80, flexDirection: 'row' },
  none: { marginTop: 6, lineHeight: 20 },
  spinner: { width: 20, height: 20, marginTop: 8 },
  waiting: { marginTop: 6, gap: 4 },
  bar: { height: 16, borderRadius: 6, backgroundColor: palette.fog },
  lastBar: { marginRight: 100 },
});
