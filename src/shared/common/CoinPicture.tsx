import { useSay } from '#/shared/language';
import { Picture } from './Picture';

/** Coin beside a number. Screen readers read it as the number's unit. */
export const CoinPicture = ({ size }: { size: number }) => (
  <Picture
    source={require('#/images/icon_menu_item/ic_coin.png')}
    width={size}
    height={size}
    label={useSay()('Coins', 'เหรียญ')}
  />
);
