import { StyleSheet, View } from 'react-native';
import { Text } from '#/shared/common/Text';
import { numberOr } from '#/shared/records/numberOr';
import type { CatalogueEntry } from '#/shared/records/redemptions';
import { palette } from '#/shared/style/palette';
import { unitsLeft } from '../payment/price';

/** Shows how many units are left, if the stock is limited. */
export function StockLabel({ reward }: { reward: CatalogueEntry }) {
  if (reward.promotion !== 'Y' || numberOr(-1, reward.qty) < 0) return null;
  return (
    <View style={styles.pill}>
      <Text font="bold" size={12} color={palette.lagoon}>
        {unitsLeft(reward)} AVAILABLE
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { height: 26, justifyContent: 'center', paddingHorizontal: 12, borderRadius: 13, backgroundColor: '#E0F4F6' },
});
