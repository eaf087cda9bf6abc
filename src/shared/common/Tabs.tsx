import { Fragment, type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Touch } from './Touch';

export interface TabsProps {
  tabs: readonly string[];
  activeTab: number;
  goToPage: (index: number) => void;
  /** Renders a whole tab, including its press handler. */
  renderTab?: (label: string, index: number, isShown: boolean, goToPage: TabsProps['goToPage']) => ReactNode;
}

interface Props extends TabsProps {
  style?: StyleProp<ViewStyle>;
  tabStyle?: (isShown: boolean, label: string) => StyleProp<ViewStyle>;
  /** Renders the label of a tab. */
  children: (label: string, isShown: boolean) => ReactNode;
}

/** Row of tabs. The caller decides how they look. */
export const Tabs = ({ tabs, activeTab, goToPage, renderTab, style, tabStyle, children }: Props) => (
  <View role="tablist" style={style}>
    {tabs.map((label, index) => {
      const isShown = index === activeTab;
      if (renderTab) return <Fragment key={label}>{renderTab(label, index, isShown, goToPage)}</Fragment>;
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
