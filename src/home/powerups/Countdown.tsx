import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { Picture } from '#/shared/common/Picture';
import { Text, TextLanguage } from '#/shared/common/Text';
import { ToldView } from '#/shared/common/told';
import { palette } from '#/shared/style/palette';

interface Props {
  /** Where the tile's middle is, from the left edge of the tiles. */
  middle: number;
  remaining: string;
  /** Where the company lets coins fill a power-up. */
  onRecharge?: () => void;
}

/** Tells below a tile how long it has to charge. English for everybody. */
export const Countdown = ({ middle, remaining, onRecharge }: Props) => (
  <Animated.View entering={FadeIn.duration(200)} exiting={FadeOut.duration(800)} style={styles.place}>
    <View style={[styles.arrow, { left: middle - ARROW / 2 }]} />
    <ToldView style={styles.box} role="status">
      <Picture source={require('#/images/power_up/ic_time-remaining-24px.png')} width={20} height={20} />
      <TextLanguage.Provider value="en">
        <Text size={13} color={palette.ink} style={styles.text}>
          {remaining}
          {onRecharge && '. '}
          {onRecharge && (
            <Text font="bold" role="link" onPress={onRecharge} style={styles.link}>
              {'Tap\u00A0to\u00A0recharge.'}
            </Text>
          )}
        </Text>
      </TextLanguage.Provider>
    </ToldView>
  </Animated.View>
);

const ARROW = 18;

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 111, width: 270, alignSelf: 'center', alignItems: 'center' },
  arrow: {
    position: 'absolute',
    top: 0,
    width: ARROW,
    height: ARROW,
    borderRadius: 3,
    transform: 'rotate(45deg)',
    backgroundColor: palette.white,
  },
  box: {
    minHeight: 40,
    maxWidth: 314,
    marginTop: 6,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 8,
    backgroundColor: palette.white,
    boxShadow: '0 4px 12px rgba(0, 0, 0, 0.2)',
  },
  text: { flexShrink: 1 },
  link: { textDecorationLine: 'underline' },
});
