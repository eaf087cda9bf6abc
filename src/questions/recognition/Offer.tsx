import { StyleSheet } from 'react-native';
import { useLanguage } from '#/app/store/language';
import { FocusedText } from '#/shared/common/FocusedText';
import { Text } from '#/shared/common/Text';
import { pointsOf } from '#/shared/questions/award';
import { palette } from '#/shared/style/palette';

interface Gift {
  size: number;
  english: readonly [before: string, unit: string, after: string];
  thai: readonly [before: string, unit: string, after: string];
}

export const coins: Gift = {
  size: 24,
  english: ['Here’s ', ' coins ', 'you can give to someone who has been helpful'],
  thai: ['คุณมี ', ' เหรียญ ', 'ส่งรางวัลให้เพื่อนร่วมงานที่น่ารักที่คอยให้ความช่วยเหลือแก่คุณ'],
};

export const gems: Gift = {
  size: 22,
  english: ['Here’s ', ' gem ', 'you can give to your direct reports that have done great work'],
  thai: ['คุณมี ', ' เพชร ', 'สำหรับมอบเป็นรางวัลให้ทีมงานคนเก่งของคุณ'],
};

/** Says how many coins or gems the user can give, and to whom. */
export function Offer({ gift, points }: { gift: Gift; points: unknown }) {
  const thai = useLanguage() === 'th';
  const [before, unit, after] = thai ? gift.thai : gift.english;
  return (
    <FocusedText size={gift.size} color={palette.white} role="heading" style={styles.offer}>
      {before}
      <Text font="black">
        +{pointsOf(points) ?? 0}
        {unit}
      </Text>
      {after}
    </FocusedText>
  );
}

const styles = StyleSheet.create({ offer: { marginTop: 16, marginHorizontal: 40, textAlign: 'center' } });
