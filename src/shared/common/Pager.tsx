import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

export interface PagerControls {
  goToPage(index: number): void;
}

export interface PagerProps {
  pages: readonly ReactNode[];
  /** Index of the page that shows; a swipe reports the next one to `onPage`. */
  page: number;
  onPage: (index: number) => void;
  /** False holds the page that shows. */
  swipes?: boolean;
  ref?: Ref<PagerControls>;
}

/** Pages side by side, each as large as the pager. A swipe turns them. */
export function Pager({ pages, page, onPage, swipes = true, ref }: PagerProps) {
  const [size, setSize] = useState({ width: 0, height: 0 });
  const { width } = size;
  const strip = useRef<ScrollView>(null);
  const turnTo = (index: number, animated = true) => strip.current?.scrollTo({ x: index * width, animated });
  // Asked before the first layout, the page is there when the pages are.
  useImperativeHandle(ref, () => ({ goToPage: (index) => (width > 0 ? turnTo(index) : onPage(index)) }));
  return (
    <View
      style={styles.fill}
      onLayout={({ nativeEvent: { layout } }) => {
        // A browser gives a scene that another one covers no room at all: its pages stay as they are.
        if (layout.width > 0) setSize({ width: layout.width, height: layout.height });
      }}
    >
      {width > 0 && (
        <ScrollView
          ref={strip}
          horizontal
          pagingEnabled
          scrollEnabled={swipes}
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={16}
          onLayout={() => turnTo(page, false)}
          onScroll={({ nativeEvent }) => {
            const nearest = Math.round(nativeEvent.contentOffset.x / width);
            if (nearest !== page && nearest in pages) onPage(nearest);
          }}
        >
          {pages.map((content, index) => (
            <View key={index} style={size}>
              {content}
            </View>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, alignSelf: 'stretch' } });
