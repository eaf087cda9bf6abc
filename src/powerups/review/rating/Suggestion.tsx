import { StyleSheet, View } from 'react-native';
import { CloseTouch } from '#/shared/common/CloseTouch';
import { Picture } from '#/shared/common/Picture';
import { Spinner } from '#/shared/common/Spinner';
import { Text, TextLanguage } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';

interface Props {
  /** Undefined while the language model is writing it. */
  text?: string;
  onClose: () => void;
}

/** Suggested wording of an example. It is only shown, not inserted. */
export const Suggestion = ({ text, onClose }: Props) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <TextLanguage.Provider value="en">
        <Text font="bold" size={13} color={palette.ink}>
          AI-assisted feedback
        </Text>
      </TextLanguage.Provider>
      <CloseTouch onPress={onClose}>
        <Picture source={require('#/images/ic_close_black.png')} width={15} height={15} />
      </CloseTouch>
    </View>
    {text === undefined ? (
      <View style={styles.wait}>
        <Spinner size="small" />
      </View>
    ) : (
      <Text size={13} color={palette.ink} style={styles.text} selectable>
        {text}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  card: {
    gap: 8,
    padding: 12,
    borderRadius: 8,
    backgroundColor: palette.white,
    boxShadow: '0 2px 12px rgba(43, 33, 85, 0.25)',
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  wait: { height: 32 },
  text: { lineHeight: 19 },
});
