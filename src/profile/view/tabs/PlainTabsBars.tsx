import { StyleSheet } from 'react-native';
import { Tabs, type TabsProps } from '#/shared/common/Tabs';
import { Text, TextLanguage } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';

interface Colors {
  shown: string;
  others: string;
}

const tabsBar = ({ shown, others }: Colors) =>
  function TabsBar(names: TabsProps) {
    return (
      <TextLanguage.Provider value="en">
        <Tabs {...names} style={styles.bar} tabStyle={() => styles.tab}>
          {(label, isShown) => (
            <Text font="bold" size={16} color={isShown ? shown : others}>
              {label}
            </Text>
          )}
        </Tabs>
      </TextLanguage.Provider>
    );
  };

/**
 * Tab bars without an underline, for dark and light backgrounds. Unused, but part of the profile's agreed set of
 * components.
 */
export const ProfileLightTabsBar = tabsBar({ shown: palette.white, others: 'rgba(255, 255, 255, 0.4)' });
export const ProfileDarkTabsBar = tabsBar({ shown: '#000000', others: 'rgba(0, 0, 0, 0.4)' });

const styles = StyleSheet.create({
  bar: { height: 63, flexDirection: 'row', alignItems: 'flex-end' },
  tab: { paddingLeft: 32, paddingBottom: 19 },
});
