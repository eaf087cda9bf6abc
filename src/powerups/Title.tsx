import { StyleSheet } from 'react-native';
import { Text } from '#/shared/common/Text';
import { useSay, type Wording } from '#/shared/language';
import { palette } from '#/shared/style/palette';

/** Title of a power-up page. The middle part is bold. */
export type TitleTexts = readonly [before: Wording, gift: readonly Wording[], after: Wording];

export function Title({ texts: [before, gift, after] }: { texts: TitleTexts }) {
  const say = useSay();
  return (
    <Text size={22} color={palette.white} role="heading" style={styles.title}>
      {say(...before)} <Text font="black">{gift.map((word) => say(...word)).join(' ')}</Text> {say(...after)}
    </Text>
  );
}

const styles = StyleSheet.create({ title: { marginVertical: 16, marginHorizontal: 40, textAlign: 'center' } });
