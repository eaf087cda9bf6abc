import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text, TextLanguage } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';
import { Bubble } from './Bubble';

interface Props {
  /** Centre of the tile, from the left edge of the tiles. */
  middle: number;
  remaining: string;
  /** Undefined if the company does not let users recharge power-ups for coins. */
  onRecharge?: () => void;
}

/** Shows how long a power-up still has to charge. Always in English. */
export const Countdown = ({ middle, remaining, onRecharge }: Props) => (
  <Bubble middle={middle}>
    <View style={styles.line}>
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
    </View>
  </Bubble>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flexShrink: 1 },
  link: { textDecorationLine: 'underline' },
});
