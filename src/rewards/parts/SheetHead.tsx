import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { LinkedText } from '#/shared/common/LinkedText';
import { rewardTexts } from '#/shared/common/rewards/CardParts';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';
import type { Offer } from '../records';
import { WidePicture } from './WidePicture';

const SHAPE = 192 / 360;
/** Largest part of the window's height, so that small phones have space for the rest. */
const HIGHEST = 0.25;

/** Picture, name and description of a reward. `low` hides the picture while the keyboard is open. */
export function SheetHead({ reward, low = false }: { reward: Offer; low?: boolean }) {
  const { width, height } = useWindowDimensions();
  const { title, description } = rewardTexts(reward, useUser() ?? {});
  return (
    <>
      <WidePicture source={reward.img} style={{ height: low ? 0 : Math.min(width * SHAPE, height * HIGHEST) }} />
      <View style={styles.texts}>
        <Text font="bold" size={20} color={palette.ink} role="heading">
          {title}
        </Text>
        <LinkedText size={15} color={palette.slate} style={styles.description}>
          {description ?? ''}
        </LinkedText>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  texts: { padding: 20, paddingBottom: 12, gap: 6 },
  description: { lineHeight: 22 },
});
