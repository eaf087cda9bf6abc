import { StyleSheet, View } from 'react-native';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import type { CommentOrder } from './comment';

const labels: Record<CommentOrder, string> = { top: 'Top Comments', newest: 'Newest First' };

interface Props {
  orders: readonly CommentOrder[];
  active: CommentOrder;
  onChange: (order: CommentOrder) => void;
}

/** Tabs that change the sort order. In English for all users. */
export const CommentTabsBar = ({ orders, active, onChange }: Props) => (
  <View role="tablist" style={styles.bar}>
    {orders.map((order) => {
      const isActive = order === active;
      return (
        <Touch
          key={order}
          role="tab"
          chosen={isActive}
          onPress={() => onChange(order)}
          style={[styles.tab, isActive && styles.active]}
        >
          <Text font="medium" size={13} color={isActive ? PURPLE : 'rgba(0, 0, 0, 0.6)'}>
            {labels[order]}
          </Text>
        </Touch>
      );
    })}
  </View>
);

const PURPLE = '#6100ED';

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: 20, paddingHorizontal: 16, paddingBottom: 4 },
  tab: { height: 36, justifyContent: 'center', borderBottomWidth: 1, borderBottomColor: 'transparent' },
  active: { borderBottomColor: PURPLE },
});
