import { StyleSheet } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';

interface Props {
  onPress: () => void;
  /** Over a coloured ground. */
  white?: boolean;
}

export function CloseButton({ onPress, white = false }: Props) {
  const say = useSay();
  const source = white ? require('#/images/profile/close_white.png') : require('#/images/profile/close.png');
  return (
    <Touch onPress={onPress} label={say('Close', 'ปิด')} style={styles.button}>
      <Picture source={source} width={42} height={42} />
    </Touch>
  );
}

const styles = StyleSheet.create({
  button: { borderRadius: 21, boxShadow: '0 2px 8px rgba(43, 33, 85, 0.3)' },
});
