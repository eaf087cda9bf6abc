import { StyleSheet, View } from 'react-native';
import { Text, TextLanguage } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';

/** Says why the policy is shown again. Only the reason is translated. */
export function Heading() {
  const say = useSay();
  return (
    <View style={styles.heading}>
      <TextLanguage.Provider value="en">
        <Text role="heading" font="black" size={24} color={palette.white} style={styles.title}>
          We’ve updated our Data Use Policy
        </Text>
      </TextLanguage.Provider>
      <Text size={16} color={palette.white} style={styles.reason}>
        {say('so that you know what happens with your data', 'คุณจะได้รู้ว่าเกิดอะไรขึ้นกับข้อมูลของคุณบ้าง')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { alignSelf: 'stretch', marginHorizontal: 42 },
  title: { lineHeight: 30, marginBottom: 6 },
  reason: { lineHeight: 24 },
});
