import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { CardAction } from '#/shared/cards/CardAction';
import { CardPicture } from '#/shared/cards/CardPicture';
import { CardSentence } from '#/shared/cards/CardSentence';
import type { Card } from '#/shared/cards/card';
import { useLatestCard } from '#/shared/cards/changedCards';
import { ReactButton } from '#/shared/cards/ReactButton';
import { ReactionChips } from '#/shared/cards/ReactionChips';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';

interface Props {
  card: Card;
  /** The card has just come to the top of the feed: it fades in. */
  isNew: boolean;
  onOpen: (card: Card) => void;
}

/** A card of the feed. A tap on its sentence opens it. */
export const FeedCard = memo(({ card, isNew, onOpen }: Props) => {
  const { removed } = useLatestCard(card);
  if (removed) return null;
  return (
    <Animated.View style={[styles.card, isNew && fadingIn]}>
      <View style={styles.news}>
        <CardPicture card={card} />
        <Touch onPress={() => onOpen(card)} style={styles.sentence}>
          <CardSentence card={card} />
        </Touch>
        <ReactButton card={card} />
      </View>
      <CardAction card={card} />
      <ReactionChips card={card} />
    </Animated.View>
  );
});

const fadingIn = { animationName: { from: { opacity: 0 }, to: { opacity: 1 } }, animationDuration: 300 } as const;

export const styles = StyleSheet.create({
  card: {
    marginHorizontal: 20,
    marginTop: 15,
    padding: 12,
    gap: 8,
    borderRadius: 12,
    backgroundColor: palette.white,
  },
  news: { flexDirection: 'row', gap: 10 },
  sentence: { flex: 1, minHeight: 32, justifyContent: 'center' },
});
