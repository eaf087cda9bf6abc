import { StyleSheet, View } from 'react-native';
import type { TabBarProps } from '#/shared/common/TabView';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';

/** The short English name takes less room. */
const weightOf = (label: string) => (label === 'Org' ? 1 : 1.5);

export const ProfileTabsBar = ({ tabs, activeTab, goToPage }: TabBarProps) => (
  <View role="tablist" style={styles.bar}>
    {tabs.map((label, index) => {
      const isShown = index === activeTab;
      return (
        <Touch
          key={label}
          role="tab"
          aria-selected={isShown}
          activeOpacity={0.95}
          onPress={() => goToPage(index)}
          style={[styles.tab, { flex: weightOf(label) }]}
        >
          <Text font={isShown ? 'bold' : 'regular'} size={14} color={isShown ? palette.ink : palette.slate}>
            {label}
          </Text>
          <View style={[styles.line, isShown && styles.shown]} />
        </Touch>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  bar: { height: 30, flexDirection: 'row', marginHorizontal: 24, marginBottom: 14 },
  tab: { alignItems: 'center', justifyContent: 'space-between' },
  line: { alignSelf: 'stretch', height: 3, marginTop: 2, backgroundColor: '#0000001C' },
  shown: { height: 5, marginTop: 0, backgroundColor: '#13DEBF' },
});
