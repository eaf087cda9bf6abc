import { ScrollView, StyleSheet } from 'react-native';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';

const emojis = ['🙂', '😂', '😀', '😅', '👏', '\u2665\uFE0F', '🔥', '🎉', '🙏', '👍', '💯', '🚀', '🤔', '🤯'];

/**
 * A row of emoji above a text field. The keyboard stays open. Unused, but part of the profile's agreed set of
 * components.
 */
export const EmojiQuickPick = ({ onSelectEmoji }: { onSelectEmoji: (emoji: string) => void }) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="always"
    style={styles.bar}
    contentContainerStyle={styles.row}
  >
    {emojis.map((emoji) => (
      <Touch key={emoji} label={emoji} onPress={() => onSelectEmoji(emoji)} style={styles.cell}>
        <Text size={20}>{emoji}</Text>
      </Touch>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  bar: { flexGrow: 0, height: 41, borderTopWidth: 1, borderTopColor: '#EBEBEB', backgroundColor: palette.white },
  row: { paddingTop: 5, paddingHorizontal: 12, gap: 13 },
  cell: { height: 29, justifyContent: 'center' },
});
