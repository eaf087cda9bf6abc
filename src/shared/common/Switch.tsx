import { Switch as Plain } from 'react-native';
import { palette } from '#/shared/style/palette';

// Browsers know the thumb by another name while the switch is on.
const whiteThumb = { thumbColor: palette.white, activeThumbColor: palette.white };

interface Props {
  label: string;
  value: boolean;
  onChange: (value: boolean) => void;
  /** Of its track while it is on. */
  color: string;
  /** While it is off. */
  offColor?: string;
}

/** On or off, with the same white thumb on every phone and in every browser. */
export const Switch = ({ label, value, onChange, color, offColor = palette.smoke }: Props) => (
  <Plain
    value={value}
    onValueChange={onChange}
    trackColor={{ true: color, false: offColor }}
    {...whiteThumb}
    accessibilityLabel={label}
    // An iPhone's hangs at the top of its row.
    style={{ alignSelf: 'center' }}
  />
);
