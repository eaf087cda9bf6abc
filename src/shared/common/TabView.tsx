import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { palette } from '#/shared/style/palette';
import { Text } from './Text';
import { Touch } from './Touch';

interface Props {
  tabs: readonly { label: string; content: ReactNode }[];
  /** Index of the page that shows first. */
  first?: number;
  color?: string;
}

/** Pages side by side under a row of their names: a tap on a name or a swipe turns to a page. */
export function TabView({ tabs, first = 0, color = palette.white }: Props) {
  const [page, setPage] = useState(first);
  const [width, setWidth] = useState(0);
  const pages = useRef<ScrollView>(null);

  const turnTo = (index: number, animated = true) => pages.current?.scrollTo({ x: index * width, animated });
  return (
    <View style={styles.fill} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <View role="tablist" style={styles.bar}>
        {tabs.map(({ label }, index) => (
          <Touch
            key={label}
            role="tab"
            aria-selected={index === page}
            onPress={() => turnTo(index)}
            style={[styles.tab, { borderBottomColor: index === page ? color : 'transparent' }]}
          >
            <Text font="bold" size={14} color={color}>
              {label}
            </Text>
          </Touch>
        ))}
      </View>
      {width > 0 && (
        <ScrollView
          ref={pages}
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={16}
          onLayout={() => turnTo(page, false)}
          onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / width))}
        >
          {tabs.map(({ label, content }) => (
            <View key={label} style={{ width }}>
              {content}
            </View>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  bar: { flexDirection: 'row' },
  tab: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center', borderBottomWidth: 2 },
});
