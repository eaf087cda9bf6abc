import { type ReactElement, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { PageDots } from '#/shared/common/PageDots';
import { isDaytime } from '#/shared/sky/timeOfDay';
import { palette } from '#/shared/style/palette';
import { useClock } from '#/shared/time/clock';
import { CARD } from './sizes';

const GAP = 12;
const STEP = CARD.width + GAP;

/** Cards side by side: one in the middle of the window, and the edges of its neighbours. */
export function Carousel({ cards }: { cards: readonly ReactElement[] }) {
  const { width } = useWindowDimensions();
  const [page, setPage] = useState(0);
  const isDay = useClock(isDaytime);
  const side = (width - STEP) / 2;
  return (
    <View style={styles.carousel}>
      <ScrollView
        horizontal
        pagingEnabled
        snapToInterval={STEP}
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={64}
        onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / STEP))}
        // `scrollPaddingLeft` makes browsers snap a card to the middle. `overscrollBehaviorX` keeps a swipe before the
        // first card from navigating back.
        style={{ scrollPaddingLeft: side, overscrollBehaviorX: 'contain' } as ViewStyle}
        contentContainerStyle={{ paddingHorizontal: side }}
      >
        {cards.map((card) => (
          <View key={card.key} style={styles.card}>
            {card}
          </View>
        ))}
      </ScrollView>
      <PageDots count={cards.length} page={Math.min(page, cards.length - 1)} color={isDay ? palette.ink : undefined} />
    </View>
  );
}

const styles = StyleSheet.create({
  carousel: { gap: 8, paddingTop: 12 },
  card: { width: STEP, paddingHorizontal: GAP / 2 },
});
