import { StyleSheet, useWindowDimensions } from 'react-native';
import { Film } from '#/shared/common/Film';
import { offsets } from '../frame/layout';
import { coinTiles } from './coinTiles';

interface Props {
  coins: 3 | 5;
  onFinish: () => void;
}

/** Coins leave the balance in the header. */
export function SpentCoins({ coins, onFinish }: Props) {
  const top = offsets(useWindowDimensions()).coins + 2;
  const { spends } = coins === 3 ? coinTiles.threecoins : coinTiles.fivecoins;
  return <Film load={spends} autoPlay width={100} height={100} onFinish={onFinish} style={[styles.flight, { top }]} />;
}

const styles = StyleSheet.create({ flight: { position: 'absolute', right: 96 } });
