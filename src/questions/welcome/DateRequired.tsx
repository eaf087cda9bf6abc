import { Dialog, Paragraph } from '#/shared/common/Dialog';
import { useSay } from '#/shared/language';

interface Props {
  visible: boolean;
  onClose: () => void;
}

/** Tells what a start date needs at least. */
export function DateRequired({ visible, onClose }: Props) {
  const say = useSay();
  return (
    <Dialog
      visible={visible}
      onClose={onClose}
      title={say('Month/Year Required', 'รบกวนระบุ เดือน/ปี')}
      choices={[
        { label: say('CANCEL', 'ยกเลิก'), onPress: onClose, quiet: true },
        { label: say('GOT IT!', 'เข้าใจแล้ว'), onPress: onClose },
      ]}
    >
      <Paragraph>
        {say(
          'If you do not remember the exact date, just specify the month and the year.',
          'ถ้าจำวันที่เป๊ะๆ ไม่ได้ ไม่เป็นไร แต่เดือนกับปีต้องใส่นะคะ',
        )}
      </Paragraph>
      <Paragraph>{say('A best guess works too!', 'หรือจะเดาวันที่ใกล้เคียงที่สุดก็ได้')}</Paragraph>
    </Dialog>
  );
}
