import { StyleSheet } from 'react-native';
import { FlatButton } from '#/shared/common/FlatButton';
import { useSay } from '#/shared/language';

export function GoToFeed({ onPress }: { onPress: () => void }) {
  const say = useSay();
  return (
    <FlatButton onPress={onPress} style={styles.button}>
      {say('GO TO ACTIVITY FEED', 'ไปที่หน้าฟีดกิจกรรม')}
    </FlatButton>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    left: 16,
    right: 16,
    bottom: 24,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.3)',
  },
});
