import { StyleSheet, useWindowDimensions } from 'react-native';
import { Film } from '#/shared/common/Film';
import { offsets } from '../frame/layout';

const films = {
  3: () => import('#/animations/give-3-coins.json'),
  5: () => import('#/animations/give-5-coins.json'),
};

interface Props {
  coins: 3 | 5;
  onFinish: () => void;
}

/** Coins leave the balance in the header. */
export function SpentCoins({ coins, onFinish }: Props) {
  const top = offsets(useWindowDimensions()).coins + 2;
  return (
    <Film load={films[coins]} autoPlay width={100} height={100} onFinish={onFinish} style={[styles.flight, { top }]} />
  );
}

const styles = StyleSheet.create({ flight: { position: 'absolute', right: 96 } });
