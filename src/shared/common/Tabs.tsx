import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Touch } from './Touch';

export interface TabsProps {
  tabs: readonly string[];
  activeTab: number;
  goToPage: (index: number) => void;
}

interface Props extends TabsProps {
  style?: StyleProp<ViewStyle>;
  tabStyle?: (isShown: boolean, label: string) => StyleProp<ViewStyle>;
  /** Draws a name. */
  children: (label: string, isShown: boolean) => ReactNode;
}

/** Names of pages in a row, of which one shows. How they look is told by the place. */
export const Tabs = ({ tabs, activeTab, goToPage, style, tabStyle, children }: Props) => (
  <View role="tablist" style={style}>
    {tabs.map((label, index) => {
      const isShown = index === activeTab;
      return (
        <Touch
          key={label}
          role="tab"
          chosen={isShown}
          activeOpacity={0.95}
          onPress={() => goToPage(index)}
          style={tabStyle?.(isShown, label)}
        >
          {children(label, isShown)}
        </Touch>
      );
    })}
  </View>
);
