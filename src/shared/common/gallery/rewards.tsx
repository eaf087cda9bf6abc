import type { ReactNode } from 'react';
import { AllCardReward, CardReward, CompanyCardReward, GiftShopCard } from '#/shared/common/rewards/CatalogueCard';
import { RedeemedCardReward } from '#/shared/common/rewards/RedeemedCardReward';
import { palette } from '#/shared/style/palette';

const press = () => {};
const user = { coin: 120, gem: 0, language: 'en' };
const redeemColor = palette.lake;
const lunch = {
  reward_en: 'Lunch with the team',
  description_en: 'Choose a day and a place near the office. We book the table and pay the bill.',
  reward: 'มื้อเที่ยงกับทีม',
  description: 'เลือกวันและร้านใกล้ออฟฟิศ เราจองโต๊ะและจ่ายให้',
  coins: 100,
  gems: 5,
  instant: true,
};
const group = { ...lunch, newtype: 'Group Reward', initiate: true, firstname: 'Nina', numspots: 5, users: ['a', 'b'] };
const coupon = { ...lunch, newtype: 'Coupon' };

export const rewards: Record<string, ReactNode> = {
  AllCardReward: (
    <>
      <AllCardReward index={0} item={lunch} user={user} redeemColor={redeemColor} onPress={press} />
      <AllCardReward index={1} item={group} user={user} redeemColor={redeemColor} onPress={press} />
      <AllCardReward
        item={lunch}
        user={{ ...user, coin: 0, language: 'th' }}
        redeemColor={redeemColor}
        onPress={press}
      />
    </>
  ),
  'CompanyCardReward, GiftShopCard, CardReward': (
    <>
      <CompanyCardReward item={lunch} user={user} redeemColor={redeemColor} onPress={press} />
      <GiftShopCard item={lunch} user={user} redeemColor={redeemColor} onPress={press} />
      <CardReward onPress={press} />
    </>
  ),
  RedeemedCardReward: (
    <>
      <RedeemedCardReward item={coupon} item_gift={{ mark_used: 'Y' }} user={user} onPress={press} />
      <RedeemedCardReward item={group} item_gift={{ numspots: 5, users: ['a'] }} user={user} onPress={press} />
      <RedeemedCardReward
        item={coupon}
        item_gift={{ type: 'gift', email: 'a', user: 'a', user_gift: 'Nina K.', status: 'X' }}
        user={user}
        onPress={press}
      />
    </>
  ),
};
