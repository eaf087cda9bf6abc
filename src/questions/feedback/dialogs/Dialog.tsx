import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Modal, StyleSheet, View } from 'react-native';
import { Card } from '#/questions/coach/Card';
import { useBack } from '#/shared/scene/hooks';

interface Props {
  /** What lies between the page and the dialog. */
  dim?: string;
  onClose(): void;
  children: ReactNode;
}

/** Something over the dimmed page. The back key takes it away. */
export function Over({ dim = 'rgba(0, 0, 0, 0.5)', onClose, children }: Props) {
  useBack(() => {
    onClose();
    return true;
  });
  return (
    <Modal transparent animationType="fade" statusBarTranslucent onRequestClose={onClose}>
      <KeyboardAvoidingView behavior="padding" style={[styles.dimmed, { backgroundColor: dim }]}>
        {children}
      </KeyboardAvoidingView>
    </Modal>
  );
}

/** A white card in the middle of the dimmed page. */
export function Dialog({ children, ...over }: Props) {
  return (
    <Over {...over}>
      <Card>
        <View style={styles.content}>{children}</View>
      </Card>
    </Over>
  );
}

const styles = StyleSheet.create({
  dimmed: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  content: { flexShrink: 1, padding: 24, paddingBottom: 12 },
});
