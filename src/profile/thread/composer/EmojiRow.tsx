import { ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { emojis } from './emojis';

export const EmojiRow = ({ onChoose }: { onChoose: (emoji: string) => void }) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="always"
    style={styles.row}
    contentContainerStyle={styles.columns}
  >
    {emojis.map((column) => (
      <View key={column[0]}>
        {column.map((emoji) => (
          <Touch key={emoji} label={emoji} onPress={() => onChoose(emoji)} style={styles.cell}>
            <Text size={22}>{emoji}</Text>
          </Touch>
        ))}
      </View>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  columns: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 8 },
  cell: { width: 35, height: 38, alignItems: 'center', justifyContent: 'center' },
});
