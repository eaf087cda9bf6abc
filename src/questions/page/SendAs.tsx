import { SwitchWithText } from '#/shared/common/Switch';
import { initialOf, useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';

interface Props {
  /** Off, nobody learns who wrote. */
  isOn: boolean;
  onChange(isOn: boolean): void;
  color: string;
  /** Of the switch while the name is shown. */
  on: string;
}

/** Whether the reader learns who wrote. */
export function SendAs({ isOn, onChange, color, on }: Props) {
  const say = useSay();
  const { firstname = '', lastname = '' } = useUser() ?? {};
  const label = isOn
    ? `${say('Send as', 'ส่งในชื่อ')} ${firstname} ${initialOf(lastname)}`
    : say('Send as anonymous', 'ส่งแบบไม่เปิดเผยชื่อ');
  return (
    <SwitchWithText
      label={label}
      value={isOn}
      onChange={onChange}
      color={on}
      offColor={palette.slate}
      textColor={color}
    >
      {label}
    </SwitchWithText>
  );
}
