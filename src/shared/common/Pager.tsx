import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';

export interface PagerControls {
  goToPage(index: number): void;
}

export interface PagerProps {
  pages: readonly ReactNode[];
  /** Index of the page that shows; a swipe reports the next one to `onPage`. */
  page: number;
  onPage: (index: number) => void;
  /** False holds the page that shows. */
  swipeEnabled?: boolean;
  /** Keys and screen readers find the page that shows alone. */
  hidesOthers?: boolean;
  ref?: Ref<PagerControls>;
}

/** Without a movement for so many milliseconds, a page stands. */
const REST = 200;

/** A browser's keys would go on into the next page, and the view would jump there. */
const outOfReach = { visibility: 'hidden' } as ViewStyle;

/** Pages side by side, each as large as the pager. A swipe turns them. */
export function Pager({ pages, page, onPage, swipeEnabled: swipes = true, hidesOthers = false, ref }: PagerProps) {
  const [size, setSize] = useState({ width: 0, height: 0 });
  const { width } = size;
  const [moves, setMoves] = useState(false);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(rest.current), []);
  const strip = useRef<ScrollView>(null);
  const turnTo = (index: number, animated = true) => strip.current?.scrollTo({ x: index * width, animated });
  /** The page that was asked for. A browser turns back to the last one when its content changes on the way. */
  const wanted = useRef<number>(undefined);
  const moved = () => {
    setMoves(true);
    clearTimeout(rest.current);
    rest.current = setTimeout(() => {
      if (wanted.current !== undefined) turnTo(wanted.current, false);
      wanted.current = undefined;
      setMoves(false);
    }, REST);
  };
  const goToPage = (index: number) => {
    if (width === 0) return onPage(index);
    // Nothing would move, and the next swipe would end here.
    if (index === page && wanted.current === undefined) return;
    wanted.current = index;
    turnTo(index);
  };
  // Asked before the first layout, the page is there when the pages are.
  useImperativeHandle(ref, () => ({ goToPage }));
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
          // What only shows has nothing else that a key could reach.
          tabIndex={hidesOthers ? undefined : 0}
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={16}
          onLayout={() => turnTo(page, false)}
          onScroll={({ nativeEvent }) => {
            if (hidesOthers) moved();
            const nearest = Math.round(nativeEvent.contentOffset.x / width);
            // On the way to a page that was asked for, those between do not count.
            const passes = hidesOthers && wanted.current !== undefined && nearest !== wanted.current;
            if (nearest !== page && nearest in pages && !passes) onPage(nearest);
          }}
        >
          {pages.map((content, index) => (
            <View
              key={index}
              collapsable={false}
              aria-hidden={hidesOthers && index !== page}
              style={[size, hidesOthers && !moves && index !== page && outOfReach]}
            >
              {content}
            </View>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, alignSelf: 'stretch' } });
