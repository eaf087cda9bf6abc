import { StyleSheet, View } from 'react-native';
import { palette } from '#/shared/style/palette';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { Touch } from '../Touch';
import { CardTexts, cardStyles, GroupBar, Prices, RewardPicture, rewardTexts, Texts, useCardHeight } from './CardParts';
import { actionOf, type Customer, canPay, canTakePart, offerProgress, type Reward } from './rules';

interface Props {
  item: Reward;
  user: Customer;
  onPress: () => void;
  /** Index in the list: the first card has a larger margin at its top. */
  index?: number;
  /** Colour of the action text while the user can pay. */
  redeemColor: string;
}

interface Kind {
  action: (item: Reward, language?: string) => string;
  groups?: boolean;
  instantTag?: boolean;
}

const redeemNow = () => 'REDEEM NOW';

const catalogueCard =
  ({ action, groups = false, instantTag = true }: Kind) =>
  ({ item, user, onPress, index, redeemColor }: Props) => {
    const height = useCardHeight();
    const progress = groups ? offerProgress(item) : undefined;
    const payable = groups ? canTakePart : canPay;
    return (
      <CardTexts language={user.language}>
        <Touch onPress={onPress} style={[cardStyles.card, { height }, index === 0 && cardStyles.first]}>
          <View>
            <RewardPicture source={item.img} />
            {instantTag && item.instant && (
              <Picture
                source={require('#/images/tag_instant.png')}
                width={82}
                height={38}
                label="Instant"
                style={styles.tag}
              />
            )}
          </View>
          <View style={cardStyles.column}>
            <Texts {...rewardTexts(item, user)} short={progress !== undefined} />
            {progress !== undefined && <GroupBar filled={progress} />}
            <View style={styles.foot}>
              <Prices coins={item.coins} gems={item.gems} />
              <Text font="bold" size={12} color={payable(item, user) ? redeemColor : '#BEBEBE'}>
                {action(item, user.language)}
              </Text>
            </View>
          </View>
        </Touch>
      </CardTexts>
    );
  };

export const AllCardReward = catalogueCard({ action: actionOf, groups: true });
export const CompanyCardReward = catalogueCard({ action: redeemNow, instantTag: false });
export const LocalFavsCardReward = catalogueCard({ action: redeemNow });
export const GiftShopCard = catalogueCard({
  action: (_, language) => (language === 'th' ? 'ส่งของขวัญ' : 'SEND AS GIFT'),
});

/** Sample card with fixed content. */
export const CardReward = ({ onPress }: { onPress: () => void }) => (
  <View style={[cardStyles.card, { height: useCardHeight() }]}>
    <RewardPicture source={require('#/images/cardreward_sample.png')} />
    <View style={cardStyles.column}>
      <Texts title="Head Home Early Pass" description="Pick any day you’d like to go home 2-hours early" />
      <View style={styles.foot}>
        <Prices coins={150} gems={150} />
        <Touch onPress={onPress}>
          <Text font="bold" size={12} color={palette.lake}>
            REDEEM NOW
          </Text>
        </Touch>
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  foot: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  tag: { position: 'absolute', left: 0, bottom: 0 },
});
