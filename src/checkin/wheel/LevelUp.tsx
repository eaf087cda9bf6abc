import { StyleSheet, View } from 'react-native';
import { Text, TextLanguage } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';

export function LevelUp() {
  const say = useSay();
  return (
    <View style={styles.title}>
      <TextLanguage.Provider value="en">
        <Text font="black" size={20} color={palette.white} fixed style={styles.line}>
          POWER SKILL
        </Text>
        <Text font="black" size={40} color={palette.sun} role="heading" fixed style={styles.line}>
          LEVEL UP
        </Text>
      </TextLanguage.Provider>
      <Text size={16} color={palette.white} style={styles.praise}>
        {say(
          'Well done! Developing skills is the best way to create your own luck.',
          'ปังไม่ไหว! การพัฒนาทักษะคือวิธีที่ดีที่สุดในการสร้างโชคและโอกาสให้ตัวเอง',
        )}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { alignItems: 'center', marginTop: 6, marginBottom: 14 },
  line: { letterSpacing: 1 },
  praise: { marginTop: 4, marginHorizontal: 32, textAlign: 'center' },
});
