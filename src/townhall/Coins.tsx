import { CoinPicture } from '#/shared/common/CoinPicture';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';

/** Shows how many coins the post has earned its creator. Renders nothing for 0. */
export const Coins = ({ count = 0 }: { count: number | undefined }) =>
  count > 0 && (
    <>
      <CoinPicture size={14} />
      <Text size={12} color={palette.slate}>
        x {count}
      </Text>
    </>
  );
