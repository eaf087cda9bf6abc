import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text, useTextLanguage } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';
import type { Level } from './workLevels';

const stars = [
  { on: require('#/images/tray/star_1_on.png'), off: require('#/images/tray/star_1_off.png') },
  { on: require('#/images/tray/star_2_on.png'), off: require('#/images/tray/star_2_off.png') },
  { on: require('#/images/tray/star_3_on.png'), off: require('#/images/tray/star_3_off.png') },
  { on: require('#/images/tray/star_4_on.png'), off: require('#/images/tray/star_4_off.png') },
];

interface Props {
  levels: readonly Level[];
  chosen: number | undefined;
  onPick(level: number): void;
}

/** Star ratings to choose from, with their names. */
export function Levels({ levels, chosen, onPick }: Props) {
  const thai = useTextLanguage() === 'th';
  return (
    <View role="radiogroup" style={styles.row}>
      {levels.map(({ line1_en, line1_th, line2_en, line2_th }, level) => {
        const [first, second] = thai ? [line1_th, line2_th] : [line1_en, line2_en];
        const isChosen = chosen === level;
        return (
          <Touch
            key={level}
            role="radio"
            chosen={isChosen}
            label={`${first} ${second}`}
            onPress={() => onPick(level)}
            style={styles.level}
          >
            <Picture source={stars[level]?.[isChosen ? 'on' : 'off']} width={60} height={60} />
            <Text size={11} color={palette.ink} style={styles.label}>
              {first}
              {'\n'}
              {second}
            </Text>
          </Touch>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  level: { flex: 1, alignItems: 'center', gap: 5 },
  label: { textAlign: 'center' },
});
