import { StyleSheet, View } from 'react-native';
import { palette } from '#/shared/style/palette';
import { Text } from '../Text';
import { Touch } from '../Touch';
import { CardTexts, cardStyles, GroupBar, RewardPicture, rewardTexts, Texts, useCardHeight } from './CardParts';
import {
  type Customer,
  isGroup,
  isSendersCopy,
  isUsed,
  type Redemption,
  type Reward,
  redeemedProgress,
  redeemedStatus,
} from './rules';

interface Props {
  item: Reward;
  item_gift: Redemption;
  user: Customer;
  onPress: () => void;
  index?: number;
}

const Status = ({ item, item_gift, language }: Pick<Props, 'item' | 'item_gift'> & { language?: string }) => {
  if (isSendersCopy(item_gift)) {
    return (
      <Text size={13} color={palette.ink} numberOfLines={1} style={styles.shrinks}>
        Gifted to {item_gift.user_gift}
      </Text>
    );
  }
  const text = redeemedStatus(item, item_gift, language);
  return (
    <Text font="bold" size={14} color={text === 'CANCELED' ? '#9D9D9D' : palette.lake}>
      {text}
    </Text>
  );
};

/** Card of a reward that the user has redeemed, sent or received. */
export function RedeemedCardReward({ item, item_gift, user, onPress, index }: Props) {
  const own = !isSendersCopy(item_gift);
  const height = useCardHeight();
  const progress = own ? redeemedProgress(item, item_gift) : undefined;
  const short = isGroup(item) && Boolean(item_gift.numspots || item_gift.initiate);
  return (
    <CardTexts language={user.language}>
      <Touch
        disabled={!own}
        role={own ? 'button' : 'none'}
        onPress={onPress}
        style={[cardStyles.card, { height }, styles.grey, index === 0 && cardStyles.first]}
      >
        <View style={cardStyles.column}>
          <Texts {...rewardTexts(item, user)} short={short} />
          {progress !== undefined && <GroupBar filled={progress} />}
          <View style={styles.foot}>
            <Status item={item} item_gift={item_gift} language={user.language} />
            {item_gift.status === 'X' && (
              <View style={styles.canceled}>
                <Text font="bold" size={10} color={palette.white}>
                  CANCELED
                </Text>
              </View>
            )}
          </View>
        </View>
        <RewardPicture source={item.img} />
        {own && isUsed(item, item_gift) && (
          <View style={styles.used}>
            <Text font="bold" size={12} color={palette.white}>
              Used
            </Text>
          </View>
        )}
      </Touch>
    </CardTexts>
  );
}

const styles = StyleSheet.create({
  grey: { backgroundColor: '#EEEEEE' },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  shrinks: { flexShrink: 1 },
  canceled: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 10, backgroundColor: 'rgba(43, 33, 85, 0.6)' },
  used: {
    position: 'absolute',
    right: 0,
    bottom: 12,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderTopLeftRadius: 6,
    borderBottomLeftRadius: 6,
    backgroundColor: '#2C0D9D',
  },
});
