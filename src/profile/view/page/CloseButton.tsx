import { StyleSheet } from 'react-native';
import { CloseTouch } from '#/shared/common/CloseTouch';
import { Picture } from '#/shared/common/Picture';

interface Props {
  onPress: () => void;
  /** For a coloured background. */
  white?: boolean;
}

export function CloseButton({ onPress, white = false }: Props) {
  const source = white ? require('#/images/profile/close_white.png') : require('#/images/profile/close.png');
  return (
    <CloseTouch onPress={onPress} style={styles.button}>
      <Picture source={source} width={42} height={42} />
    </CloseTouch>
  );
}

const styles = StyleSheet.create({
  button: { borderRadius: 21, boxShadow: '0 2px 8px rgba(43, 33, 85, 0.3)' },
});
