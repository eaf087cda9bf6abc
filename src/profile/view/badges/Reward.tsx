import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';

interface Props {
  title: string;
  coin?: number;
  xp?: number;
}

/** The reward of badges: coins for the user, XP for their house. */
export const Reward = ({ title, coin = 0, xp = 0 }: Props) => (
  <View style={styles.reward}>
    <Text font="bold" size={12} color={palette.fog}>
      {title}
    </Text>
    <Picture source={require('#/images/coin_header.png')} width={20} height={20} />
    <Text font="bold" size={15} color={palette.white}>
      {coin}
    </Text>
    <Picture source={require('#/images/ic_noti_xp.png')} width={22} height={22} label="XP" />
    <Text font="bold" size={15} color={palette.white}>
      {xp}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  reward: { flexDirection: 'row', alignItems: 'center', gap: 7 },
});
