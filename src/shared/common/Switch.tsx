import { Switch as Plain, StyleSheet, View } from 'react-native';
import { palette } from '#/shared/style/palette';
import { Text } from './Text';
import { Touch } from './Touch';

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

interface RowProps extends Props {
  /** What it means now, beside it. */
  children: string;
  textColor?: string;
}

/** A switch with its words, which take the tap too. */
export const SwitchWithText = ({ children, textColor = palette.ink, ...props }: RowProps) => (
  <View style={styles.row}>
    <Switch {...props} />
    {/* Keyboards and screen readers have the switch itself. */}
    <Touch
      role="none"
      accessible={false}
      focusable={false}
      onPress={() => props.onChange(!props.value)}
      style={styles.text}
    >
      <Text size={14} color={textColor}>
        {children}
      </Text>
    </Touch>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: { flex: 1 },
});
