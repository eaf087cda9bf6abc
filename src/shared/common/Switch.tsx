import { Switch as Plain, StyleSheet, View } from 'react-native';
import { palette } from '#/shared/style/palette';
import { Text } from './Text';
import { Touch } from './Touch';

// React Native for Web has another prop for the thumb of a switch that is on.
const whiteThumb = { thumbColor: palette.white, activeThumbColor: palette.white };

interface Props {
  label: string;
  value: boolean;
  onChange: (value: boolean) => void;
  /** Colour of the track while the switch is on. */
  color: string;
  /** Colour of the track while the switch is off. */
  offColor?: string;
}

/** Switch with a white thumb on all platforms. */
export const Switch = ({ label, value, onChange, color, offColor = palette.smoke }: Props) => (
  <Plain
    value={value}
    onValueChange={onChange}
    trackColor={{ true: color, false: offColor }}
    {...whiteThumb}
    accessibilityLabel={label}
    // iOS would align it to the top of its row.
    style={{ alignSelf: 'center' }}
  />
);

interface RowProps extends Props {
  /** Text beside the switch, which says what its current value means. */
  children: string;
  textColor?: string;
}

/** Switch with a text that can be tapped too. */
export const SwitchWithText = ({ children, textColor = palette.ink, ...props }: RowProps) => (
  <View style={styles.row}>
    <Switch {...props} />
    {/* Keyboard and screen reader users have the switch itself. */}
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
