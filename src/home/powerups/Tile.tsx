import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Film, type FilmSource } from '#/shared/common/Film';
import { Picture } from '#/shared/common/Picture';
import type { PictureSource } from '#/shared/common/sharpest';
import { Touch } from '#/shared/common/Touch';

const [WIDTH, HEIGHT] = [65, 75];

/** A film over a tile; what shines on a full one plays over and over. */
export const Shine = ({ load, once, onFinish }: { load: FilmSource; once?: boolean; onFinish?: () => void }) => (
  <Film load={load} loop={!once} autoPlay onFinish={onFinish} style={StyleSheet.absoluteFill} />
);

export const fullPower: FilmSource = () => import('#/animations/power-full.json');

interface Props {
  label: string;
  empty: PictureSource;
  /** Drawn over the empty tile. */
  charge: PictureSource;
  onPress: () => void;
  children?: ReactNode;
}

/** One power-up, as full as it is. */
export const Tile = ({ label, empty, charge, onPress, children }: Props) => (
  <Touch label={label} onPress={onPress} style={styles.tile}>
    <Picture source={empty} width={WIDTH} height={HEIGHT} />
    {charge && <Picture source={charge} width={WIDTH} height={HEIGHT} style={StyleSheet.absoluteFill} />}
    {children}
  </Touch>
);

const styles = StyleSheet.create({ tile: { width: WIDTH, height: HEIGHT } });
