import { StyleSheet } from 'react-native';
import { Dialog, Paragraph } from '#/shared/common/Dialog';
import { Text, TextLanguage } from '#/shared/common/Text';
import type { CoreValue } from '#/shared/company';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { ValueChips } from '../ValueChips';

interface Props {
  values: readonly CoreValue[];
  chosen: readonly string[];
  onToggle: (key: string) => void;
  /** Message that no more values can be chosen. */
  toast?: string;
  onBack: () => void;
  onClose: () => void;
  onProceed: () => void;
}

/** Offers to add company values to thanks that have none. */
export function ReinforceValues({ values, chosen, onToggle, toast, onBack, onClose, onProceed }: Props) {
  const say = useSay();
  return (
    <Dialog
      label="Reinforce our #values"
      dim="rgba(25, 36, 94, 0.8)"
      onClose={onClose}
      actions={[
        { label: say('GO BACK', 'ย้อนกลับ'), onPress: onBack, quiet: true },
        { label: say('PROCEED', 'ดำเนินการต่อ'), onPress: onProceed },
      ]}
    >
      <TextLanguage.Provider value="en">
        <Text font="bold" size={18} color={palette.ink} role="heading">
          Reinforce our #values
        </Text>
      </TextLanguage.Provider>
      <Paragraph>
        {say(
          'Your recognition encourages positive action, most effective when aligned with our company values.',
          'การชื่นชมของคุณสนับสนุนให้เกิดการกระทำที่ดี ซึ่งมีประสิทธิภาพดีที่สุดเมื่อไปในทิศทางเดียวกันกับค่านิยมองค์กรของเรา',
        )}
      </Paragraph>
      <Paragraph>
        {say('If applicable, tap to select any corresponding #values:', 'ลองแตะเพื่อเลือกสิ่งที่สอดคล้องกับ #values')}
      </Paragraph>
      <ValueChips onWhite values={values} chosen={chosen} onToggle={onToggle} />
      {toast && (
        <Text size={13} color={palette.alarm} role="status" style={styles.toast}>
          {toast}
        </Text>
      )}
    </Dialog>
  );
}

const styles = StyleSheet.create({ toast: { marginTop: 4 } });
