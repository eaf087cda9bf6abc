import { StyleSheet, View } from 'react-native';
import { type Currency, currencyIcons, useAmountInWords } from '#/shared/common/currencies';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import type { Summary } from './redemption';

const Figure = ({ currency, amount }: { currency: Currency; amount: number }) => (
  <View accessible role="img" aria-label={useAmountInWords(currency, amount)} style={styles.figure}>
    <Picture source={currencyIcons[currency]} width={18} height={18} />
    <Text font="bold" size={14} color={palette.ink}>
      {amount > 0 ? `-${amount}` : 0}
    </Text>
  </View>
);

const Label = ({ children }: { children: string }) => (
  <Text font="bold" size={12} color={palette.slate}>
    {children}
  </Text>
);

/** Number of redeemed rewards, and the coins and gems spent. */
export function SummaryRow({ summary: { count, coins, gems } }: { summary: Summary }) {
  const say = useSay();
  return (
    <View style={styles.row}>
      <Label>{say('REDEEMED', 'แลกแล้ว')}</Label>
      <Text font="bold" size={14} color={palette.ink}>
        {count}
      </Text>
      <Picture source={require('#/images/profile_activity/gift.png')} width={18} height={18} />
      <View style={styles.divider} />
      <View style={styles.used}>
        <Label>{say('USED', 'ใช้เหรียญ/เพชรไป')}</Label>
        <Figure currency="coin" amount={coins} />
        <Figure currency="gem" amount={gems} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    // Wraps with a large font size.
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 6,
    marginTop: 16,
    marginHorizontal: 16,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 6,
    backgroundColor: palette.white,
  },
  divider: { width: 1, height: 24, marginHorizontal: 4, backgroundColor: palette.fog },
  figure: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  used: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 6 },
});
