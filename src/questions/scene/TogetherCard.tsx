import { StyleSheet, View } from 'react-native';
import { Text, TextLanguage } from '#/shared/common/Text';

const lines = [
  ['together', '#FFFFFF'],
  ['1% better', '#ffda2b'],
  ['every day', '#FFFFFF'],
] as const;

/** Shows where no page does, while the questions load. */
export function TogetherCard() {
  return (
    <View style={styles.card}>
      <TextLanguage.Provider value="en">
        {lines.map(([line, colour]) => (
          <Text key={line} font="black" size={40} color={colour} fixed>
            {line}
          </Text>
        ))}
      </TextLanguage.Provider>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: '#4c32cc',
  },
});
