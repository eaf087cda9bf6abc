import { StyleSheet, View } from 'react-native';
import { Tabs, type TabsProps } from '#/shared/common/Tabs';
import { Text } from '#/shared/common/Text';

/** Tab bar with a dot below each name. Not used by any scene, but kept as one of the agreed reward components. */
export const RewardDetailsTabBar = (names: TabsProps) => (
  <Tabs {...names} style={styles.bar} tabStyle={() => styles.tab}>
    {(label, isShown) => (
      <>
        <Text font="bold" size={14} color={isShown ? 'rgba(85, 19, 196, 0.9)' : 'rgba(0, 0, 0, 0.3)'}>
          {label}
        </Text>
        <View style={[styles.dot, isShown && styles.shown]} />
      </>
    )}
  </Tabs>
);

const styles = StyleSheet.create({
  bar: { height: 107, flexDirection: 'row' },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: '#FFFFFF' },
  shown: { backgroundColor: '#7017DD' },
});
