import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useAppSelector } from '#/app/store';
import { Text, TextLanguage } from '#/shared/common/Text';
import { shownItem } from '#/shared/questions/list';
import { palette } from '#/shared/style/palette';

const lines = [
  ['together', palette.white],
  ['1% better', '#ffda2b'],
  ['every day', palette.white],
] as const;

/** Shown while the questions load. */
export function QuestionsPlaceholder() {
  const isCovered = useAppSelector((state) => shownItem(state.main.questions) !== undefined);
  return (
    <View aria-hidden={isCovered} style={styles.card}>
      <Animated.View style={afterAWhile}>
        <TextLanguage.Provider value="en">
          {lines.map(([line, colour]) => (
            <Text key={line} font="black" size={40} color={colour} fixed style={styles.line}>
              {line}
            </Text>
          ))}
        </TextLanguage.Provider>
      </Animated.View>
    </View>
  );
}

/** Delayed, because the questions have mostly loaded by then. */
const afterAWhile = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDelay: 400,
  animationDuration: 300,
  animationFillMode: 'both',
} as const;

const styles = StyleSheet.create({
  card: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: palette.deep,
  },
  line: { textAlign: 'center' },
});
