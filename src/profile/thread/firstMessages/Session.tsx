import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text, TextLanguage } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';
import type { Thread } from '../thread';

/** Title of the feedback on the user's session. The feedback itself follows as replies. */
export const Session = ({ thread }: { thread: Thread }) => (
  <TextLanguage.Provider value="en">
    <View style={styles.head}>
      <Picture source={require('#/images/university/feedback_message_icon.png')} width={28} height={28} />
      <Text font="bold" size={14} color={palette.ink} style={styles.title}>
        University Session Feedback
      </Text>
    </View>
    <Text size={13} color={palette.ink} style={styles.about}>
      Feedback from your “{thread.title}” session
    </Text>
  </TextLanguage.Provider>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
  about: { lineHeight: 20 },
});
