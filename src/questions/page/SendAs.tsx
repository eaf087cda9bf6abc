import { SwitchWithText } from '#/shared/common/Switch';
import { initialOf, useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';

interface Props {
  /** False: the text is sent anonymously. */
  isOn: boolean;
  onChange(isOn: boolean): void;
  color: string;
  /** Colour of the switch when it is on. */
  on: string;
}

/** Switch that sends a text with the user's name or anonymously. */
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
