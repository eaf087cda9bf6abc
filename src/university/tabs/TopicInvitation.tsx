import { StyleSheet, View } from 'react-native';
import { store } from '#/app/store';
import { clickOpenModalRequest } from '#/shared/actions';
import { FlatButton } from '#/shared/common/FlatButton';
import { Text } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { RequestChips } from '../topics/RequestChips';
import { TopicGrid } from '../topics/TopicGrid';

/** Below the sessions: topics to follow, and a button to add one. */
export function TopicInvitation() {
  const say = useSay();
  return (
    <View style={styles.invitation}>
      <View style={styles.dots}>
        {[0, 1, 2].map((place) => (
          <View key={place} style={styles.dot} />
        ))}
      </View>
      <Text size={15} color={palette.ink} style={styles.words}>
        {say(
          'Interested about something in particular? Follow or add a new topic',
          'มีเรื่องที่คุณรู้สึกสนใจเป็นพิเศษอยู่รึเปล่า? กดติดตามหรือเพิ่มหลักสูตรใหม่ๆ เล้ย!',
        )}
      </Text>
      <FlatButton
        framed
        size={14}
        color={palette.violet}
        onPress={() => store.dispatch(clickOpenModalRequest({ type: 'add' }))}
        style={styles.add}
      >
        {`+ ${say('Add Topic', 'เพิ่มหัวข้อ')}`}
      </FlatButton>
      <RequestChips />
      <TopicGrid />
    </View>
  );
}

const styles = StyleSheet.create({
  invitation: { alignItems: 'center', gap: 12, paddingTop: 24 },
  dots: { flexDirection: 'row', gap: 6 },
  dot: { width: 5, height: 5, borderRadius: 3, backgroundColor: palette.smoke },
  words: { paddingHorizontal: 32, textAlign: 'center', lineHeight: 22 },
  add: { height: 40, paddingHorizontal: 20, borderRadius: 20 },
});
