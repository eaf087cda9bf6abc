import { Dialog, Paragraph } from '#/shared/common/Dialog';
import { Text, useTextLanguage } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { getMyDataCondition, type Option, SUPER_FEEDBACK } from './choice';
import type { Design } from './records';

interface Props {
  option: Option;
  user: Design;
  onClose: () => void;
}

/** Explains how an option is unlocked, and how far the user is. */
export function OptionLocked({ option: { condition, condition_value }, user, onClose }: Props) {
  const say = useSay();
  const thai = useTextLanguage() === 'th';
  const isSuper = condition === SUPER_FEEDBACK;
  const mine = getMyDataCondition(condition, user);
  const name = <Text font="bold">{condition}</Text>;
  return (
    <Dialog
      title={say('Option Locked', 'ตัวเลือกถูกล็อก')}
      dim={0.6}
      onClose={onClose}
      actions={[
        { label: say('BACK', 'กลับ'), onPress: onClose, quiet: true },
        { label: say('GOT IT', 'เข้าใจแล้ว'), onPress: onClose },
      ]}
    >
      {thai ? (
        <>
          <Paragraph>
            ตัวเลือกนี้จะถูกปลดล็อกและใช้งานได้ เมื่อคุณมี {name}{' '}
            {isSuper ? `เท่ากับ ${condition_value} หรือมากกว่า` : `${condition_value} วันต่อเนื่องขึ้นไป`}
          </Paragraph>
          <Paragraph>
            จำนวน {condition} ตอนนี้ของคุณคือ {mine} {isSuper ? 'ครั้ง' : 'วัน'}
          </Paragraph>
        </>
      ) : (
        <>
          <Paragraph>
            This selection is unlocked and available when your {name} is {condition_value} or greater.
          </Paragraph>
          <Paragraph>
            Your current {condition} is {mine}.
          </Paragraph>
        </>
      )}
    </Dialog>
  );
}
