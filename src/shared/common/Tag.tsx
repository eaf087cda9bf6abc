import { StyleSheet } from 'react-native';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { Picture } from './Picture';
import { Text } from './Text';
import { Touch } from './Touch';

interface Props {
  /** Shows a button that removes the tag. */
  onRemove?: () => void;
  children: string;
}

/** A selected item, such as a house or team. */
export function Tag({ onRemove, children }: Props) {
  const remove = useSay()(`Remove ${children}`, `ลบ ${children}`);
  return (
    <Touch
      role={onRemove ? 'button' : 'none'}
      label={onRemove && remove}
      disabled={!onRemove}
      onPress={onRemove}
      style={styles.tag}
    >
      <Text size={13} color={palette.ink} numberOfLines={1} style={styles.name}>
        {children}
      </Text>
      {onRemove && (
        <Picture source={require('#/images/ic_close_20px.png')} width={10} height={10} tint={palette.slate} />
      )}
    </Touch>
  );
}

const styles = StyleSheet.create({
  tag: {
    maxWidth: '100%',
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: '#E0F4F6',
  },
  name: { flexShrink: 1 },
});
