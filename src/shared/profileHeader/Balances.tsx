import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { useBalances } from '#/shared/header/BalancePill';
import { palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';

/** `texts`: font size of a balance by its number of digits. Longer ones get the last size. */
const looks = {
  full: { width: 180, height: 80, coin: 28, gem: [32, 22], texts: [20, 20, 20, 20, 17, 13, 11, 9] },
  low: { width: 160, height: 32, coin: 18, gem: [23, 16], texts: [16, 16, 16, 16, 13, 11, 9, 7] },
} as const;

export type Size = keyof typeof looks;

/** The user's balances. */
export function Balances({ size }: { size: Size }) {
  const { coin = 0, gem = 0 } = useUser() ?? {};
  const look = looks[size];
  const sizeOf = (balance: number) => look.texts[String(balance).length - 1] ?? look.texts[7];
  return (
    <View
      accessible
      role="img"
      aria-label={useBalances(coin, gem)}
      style={[styles.pill, { width: look.width, height: look.height }, rounded(look.height / 2)]}
    >
      <View style={[styles.half, styles.coins]}>
        <Picture source={require('#/images/coin_header.png')} width={look.coin} height={look.coin} />
        <Text font="bold" size={sizeOf(coin)} color={palette.ink} fixed>
          {coin}
        </Text>
      </View>
      <View style={styles.half}>
        <Picture source={require('#/images/gemHeader.png')} width={look.gem[0]} height={look.gem[1]} />
        <Text font="bold" size={sizeOf(gem)} color={palette.ink} fixed>
          {gem}
        </Text>
      </View>
    </View>
  );
}

const rounded = (radius: number) => ({ borderTopLeftRadius: radius, borderBottomLeftRadius: radius });

const styles = StyleSheet.create({
  pill: { flexDirection: 'row', paddingHorizontal: 8, backgroundColor: palette.white },
  half: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 5 },
  coins: { flex: 1.3 },
});
