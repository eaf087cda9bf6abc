import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { models } from '#/app/models';
import { CloseTouch } from '#/shared/common/CloseTouch';
import { Picture } from '#/shared/common/Picture';
import { Text, TextLanguage } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';

const TIP = 3;

/** Tip that points at the boosters until the user has closed it. */
export function GuideTip() {
  const say = useSay();
  const [closed, setClosed] = useState(() => Boolean(models.get('tutorial', TIP)));
  if (closed) return null;
  const close = () => {
    setClosed(true);
    models.tryWrite(
      () => models.upsert('tutorial', { id: TIP, type: 'runningtrack', value: 1 }),
      'The tip will come again',
    );
  };
  return (
    <View style={styles.tip}>
      <View style={styles.arrow} />
      <View style={styles.words}>
        <TextLanguage.Provider value="en">
          <Text font="bold" size={15} color={palette.white}>
            Activate Boosters
          </Text>
        </TextLanguage.Provider>
        <Text size={13} color={palette.white}>
          {say('Select your avatar and activate your boosters here!', 'เลือกอวาตาร์ของคุณและใช้งานบูสเตอร์ได้ตรงนี้!')}
        </Text>
      </View>
      <CloseTouch onPress={close}>
        <Picture
          source={require('#/images/village_guide/ic_small_close.png')}
          width={24}
          height={24}
          tint={palette.white}
        />
      </CloseTouch>
    </View>
  );
}

const styles = StyleSheet.create({
  tip: {
    flexDirection: 'row',
    gap: 8,
    marginHorizontal: 40,
    marginTop: 12,
    padding: 14,
    borderRadius: 12,
    backgroundColor: palette.violet,
  },
  arrow: {
    position: 'absolute',
    top: -7,
    left: 30,
    width: 16,
    height: 16,
    transform: [{ rotate: '45deg' }],
    backgroundColor: palette.violet,
  },
  words: { flex: 1, gap: 2 },
});
