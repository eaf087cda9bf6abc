import { StyleSheet, View } from 'react-native';
import type { TabBarProps } from '#/shared/common/TabView';
import { Text, TextLanguage } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';

interface Colors {
  shown: string;
  others: string;
}

const tabsBar = ({ shown, others }: Colors) =>
  function TabsBar({ tabs, activeTab, goToPage }: TabBarProps) {
    return (
      <TextLanguage.Provider value="en">
        <View role="tablist" style={styles.bar}>
          {tabs.map((label, index) => (
            <Touch
              key={label}
              role="tab"
              aria-selected={index === activeTab}
              activeOpacity={0.95}
              onPress={() => goToPage(index)}
              style={styles.tab}
            >
              <Text font="bold" size={16} color={index === activeTab ? shown : others}>
                {label}
              </Text>
            </Touch>
          ))}
        </View>
      </TextLanguage.Provider>
    );
  };

/** Names of pages without a line, for dark and for light grounds. */
export const ProfileLightTabsBar = tabsBar({ shown: palette.white, others: 'rgba(255, 255, 255, 0.4)' });
export const ProfileDarkTabsBar = tabsBar({ shown: '#000000', others: 'rgba(0, 0, 0, 0.4)' });

const styles = StyleSheet.create({
  bar: { height: 63, flexDirection: 'row', alignItems: 'flex-end' },
  tab: { paddingLeft: 32, paddingBottom: 19 },
});
