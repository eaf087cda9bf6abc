import { StyleSheet } from 'react-native';
import { palette } from '#/shared/style/palette';
import { Over, OverCard } from './Dialog';
import { Picture } from './Picture';
import type { PictureSource } from './sharpest';
import { Text } from './Text';
import { Touch } from './Touch';

export interface Option {
  label: string;
  picture?: PictureSource;
  unavailable?: boolean;
  onPress: () => void;
}

interface Props {
  visible?: boolean;
  /** What it is about, for those who cannot see it. */
  label: string;
  title?: string;
  options: readonly Option[];
  onClose: () => void;
}

/** What can be done with something that was held. */
export const OptionsBox = ({ visible = true, label, title, options, onClose }: Props) => (
  <Over visible={visible} dim={0.46} label={label} onClose={onClose} onTapBeside={onClose}>
    <OverCard style={styles.card}>
      {title ? (
        <Text font="bold" size={12} color={palette.slate} numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      ) : null}
      {options.map(({ label: name, picture, unavailable, onPress }) => (
        <Touch
          key={name}
          disabled={unavailable}
          onPress={onPress}
          style={[styles.row, unavailable && styles.unavailable]}
        >
          {picture && <Picture source={picture} width={24} height={24} />}
          <Text size={16} color={palette.ink} numberOfLines={1} style={styles.name}>
            {name}
          </Text>
        </Touch>
      ))}
    </OverCard>
  </Over>
);

const styles = StyleSheet.create({
  card: { paddingVertical: 12 },
  title: { paddingHorizontal: 24, paddingVertical: 8 },
  row: { height: 52, flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 24 },
  unavailable: { opacity: 0.35 },
  name: { flexShrink: 1 },
});
