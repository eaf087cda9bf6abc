import { StyleSheet, View } from 'react-native';
import { Tabs, type TabsProps } from '#/shared/common/Tabs';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';

/** "Org" is short and needs less width. */
const weightOf = (label: string) => (label === 'Org' ? 1 : 1.5);

export const ProfileTabsBar = (names: TabsProps) => (
  <Tabs {...names} style={styles.bar} tabStyle={(_, label) => [styles.tab, { flex: weightOf(label) }]}>
    {(label, isShown) => (
      <>
        <Text font={isShown ? 'bold' : 'regular'} size={14} color={isShown ? palette.ink : palette.slate}>
          {label}
        </Text>
        <View style={[styles.line, isShown && styles.shown]} />
      </>
    )}
  </Tabs>
);

const styles = StyleSheet.create({
  bar: { height: 30, flexDirection: 'row', marginHorizontal: 24, marginBottom: 14 },
  tab: { alignItems: 'center', justifyContent: 'space-between' },
  line: { alignSelf: 'stretch', height: 3, marginTop: 2, backgroundColor: '#0000001C' },
  shown: { height: 5, marginTop: 0, backgroundColor: '#13DEBF' },
});
