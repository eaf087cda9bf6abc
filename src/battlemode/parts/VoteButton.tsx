import { StyleSheet, View } from 'react-native';
import { FlatButton } from '#/shared/common/FlatButton';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';

interface Props {
  /** Number of entries that the user may still judge. The button is grey if it is 0. */
  left: number;
  /** Number on the corner, hidden if it is 0. */
  badge: number;
  onPress: () => void;
  children: string;
}

/** Opens the votes for other users' entries. */
export const VoteButton = ({ left, badge, onPress, children }: Props) => (
  <View>
    <FlatButton
      font="black"
      color={left > 0 ? palette.violet : palette.slate}
      disabled={left === 0}
      aria-disabled={left === 0}
      onPress={onPress}
      style={[styles.button, left === 0 && styles.off]}
    >
      {children}
    </FlatButton>
    {left > 0 && badge > 0 && (
      <View style={styles.badge}>
        <Text font="bold" size={12} color={palette.white} fixed>
          {badge}
        </Text>
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  button: { height: 48, borderRadius: 8 },
  off: { opacity: 0.55 },
  badge: {
    position: 'absolute',
    top: -8,
    right: -6,
    minWidth: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 12,
    backgroundColor: palette.alarm,
    pointerEvents: 'none',
  },
});
