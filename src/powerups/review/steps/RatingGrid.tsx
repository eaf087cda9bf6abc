import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text, TextLanguage } from '#/shared/common/Text';
import { gemsFor, type Levels } from '#/shared/review/gemRule';
import { palette } from '#/shared/style/palette';

const levels = [1, 2, 3, 4];
const CELL = 48;
const GAP = 6;

const gems = [
  require('#/images/power_up_gem/sq_gray_gem.png'),
  require('#/images/power_up_gem/sq_pink_gem.png'),
  require('#/images/power_up_gem/sq_pink_two_gem.png'),
];
const cultureNames = [
  require('#/images/power_up_gem/rarely.png'),
  require('#/images/power_up_gem/somewhat.png'),
  require('#/images/power_up_gem/consistent.png'),
  require('#/images/power_up_gem/significant.png'),
];
const goalNames = ['Not Met', 'Partially', 'Met', 'Exceeded'];

/** A pair of ratings, coloured by the gems that it earns. */
function Cell({ at, chosen }: { at: Levels; chosen: boolean }) {
  const earns = gemsFor(at);
  if (chosen) return <Picture source={gems[earns]} width={CELL} height={CELL} />;
  return (
    <View style={[styles.cell, { backgroundColor: earns ? '#FFE2E9' : '#F2F2F2' }]}>
      {earns === 2 && (
        <Text font="bold" size={15} color="#C9366A" fixed>
          2x
        </Text>
      )}
    </View>
  );
}

/**
 * Grid of all pairs of ratings with the chosen one marked: goals on
 * the x-axis, culture on the y-axis. Always in English.
 */
export const RatingGrid = ({ goal, culture }: Levels) => (
  <TextLanguage.Provider value="en">
    <View style={styles.chart}>
      <Picture source={require('#/images/power_up_gem/culture_add.png')} width={19} height={210} />
      <View style={[styles.cultureName, { top: (4 - culture) * (CELL + GAP) - 2 }]}>
        <Picture source={cultureNames[culture - 1]} width={13} height={52} />
      </View>
      <View style={styles.rows}>
        {levels.toReversed().map((row) => (
          <View key={row} style={styles.row}>
            {levels.map((column) => (
              <Cell key={column} at={{ goal: column, culture: row }} chosen={column === goal && row === culture} />
            ))}
          </View>
        ))}
        <View style={styles.row}>
          {levels.map((column) => (
            <View key={column} style={styles.goalName}>
              {column === goal && (
                <Text font="bold" size={12} color={goal > 2 ? '#C9366A' : palette.slate} fixed style={styles.wide}>
                  {goalNames[goal - 1]}
                </Text>
              )}
            </View>
          ))}
        </View>
        <Text font="bold" size={13} color={palette.ink} fixed style={styles.axis}>
          Goal Progress
        </Text>
      </View>
    </View>
  </TextLanguage.Provider>
);

const styles = StyleSheet.create({
  chart: { flexDirection: 'row', alignSelf: 'center', alignItems: 'flex-start' },
  cultureName: { position: 'absolute', left: 22 },
  rows: { marginLeft: 20, gap: GAP },
  row: { flexDirection: 'row', gap: GAP },
  cell: { width: CELL, height: CELL, alignItems: 'center', justifyContent: 'center', borderRadius: 6 },
  goalName: { width: CELL, height: 16, alignItems: 'center' },
  wide: { width: 64, textAlign: 'center' },
  axis: { textAlign: 'center' },
});
