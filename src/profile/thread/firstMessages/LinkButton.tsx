import { StyleSheet } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { openPage } from '#/shared/device/links';
import { palette } from '#/shared/style/palette';

interface Props {
  label: string;
  onPress: () => void;
  /** Filled instead of outlined. */
  filled?: boolean;
  /** Opens a page outside of the app. */
  leaves?: boolean;
}

/** Opens a web page once its URL has been determined. */
export const openResolvedUrl = (url: Promise<string>): void =>
  void url.then(openPage, (error: unknown) => console.warn('The URL of a page could not be determined', error));

/** A button below a message that opens more about it. */
export function LinkButton({ label, onPress, filled, leaves }: Props) {
  const color = filled ? palette.white : palette.lagoon;
  return (
    <Touch onPress={onPress} style={[styles.button, filled && styles.filled]}>
      <Text font="bold" size={13} color={color} numberOfLines={1}>
        {label}
      </Text>
      {leaves && (
        <Picture source={require('#/images/new_peer_feedback/ic_open_new.png')} width={16} height={16} tint={color} />
      )}
    </Touch>
  );
}

const styles = StyleSheet.create({
  button: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: palette.lagoon,
  },
  filled: { backgroundColor: palette.lagoon },
});
