import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { palette } from '#/shared/style/palette';
import { Text } from './Text';
import { Touch } from './Touch';

interface Props {
  onPress?: () => void;
  children?: ReactNode;
}

export const Button = ({ onPress, children }: Props) => (
  <Touch onPress={onPress} style={styles.button}>
    <Text font="bold" size={20} color={palette.smoke}>
      {' '}
      {children}{' '}
    </Text>
  </Touch>
);

interface PickerProps extends Props {
  backgroundColor: string;
  borderColor: string;
}

export const ButtonPicker = ({ onPress, backgroundColor, borderColor, children }: PickerProps) => (
  <Touch onPress={onPress} style={[styles.picker, { backgroundColor }]}>
    <Text size={16} color={palette.ink} style={styles.choice}>
      {' '}
      {children}{' '}
    </Text>
    <View style={[styles.strip, { backgroundColor: borderColor }]} />
  </Touch>
);

const styles = StyleSheet.create({
  button: {
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.white,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: palette.smoke,
  },
  picker: { height: 52, justifyContent: 'center', borderTopLeftRadius: 6, borderTopRightRadius: 6 },
  choice: { marginLeft: 4 },
  strip: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 3 },
});
