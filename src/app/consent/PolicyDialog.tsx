import { Modal, StyleSheet, View } from 'react-native';
import { useBack } from '#/shared/scene/hooks';
import { palette } from '#/shared/style/palette';
import { PolicyBox, TextButton } from './PolicyBox';

/** The data-use policy over the sign-in. */
export function PolicyDialog({ onClose }: { onClose: () => void }) {
  useBack(() => {
    onClose();
    return true;
  });
  return (
    <Modal transparent animationType="fade" onRequestClose={onClose}>
      <View style={styles.dimmed}>
        <PolicyBox>
          <TextButton color={palette.deep} onPress={onClose}>
            CLOSE
          </TextButton>
        </PolicyBox>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  dimmed: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(43, 33, 85, 0.6)' },
});
