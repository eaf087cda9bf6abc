import { StyleSheet } from 'react-native';
import { Notice } from '#/shared/common/Notice';
import { Text } from '#/shared/common/Text';
import { useSay, type Wording } from '#/shared/language';

/** Why thanks cannot be sent: told in a dialog, or on a line of the form. */
export type Refusal = { alert: string } | { line: Wording };

/** English for everybody. */
export const offline: Wording = ['Please check your internet', 'Please check your internet'];
export const noInternet: Refusal = { line: offline };

interface Props {
  refusal?: Refusal;
  onClose: () => void;
}

/** What the form lacks, until it is tried again. */
export function Refused({ refusal, onClose }: Props) {
  const say = useSay();
  if (!refusal) return null;
  return 'alert' in refusal ? (
    <Notice title="Alert" onClose={onClose}>
      {refusal.alert}
    </Notice>
  ) : (
    <Text size={12} color="#F9F871" role="alert" style={styles.line}>
      {say(...refusal.line)}
    </Text>
  );
}

const styles = StyleSheet.create({ line: { marginTop: 6, marginHorizontal: 40 } });
