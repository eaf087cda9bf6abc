import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { palette } from '#/shared/style/palette';
import { type Font, Text } from './Text';
import { Touch } from './Touch';

interface Props extends Omit<ComponentProps<typeof Touch>, 'children'> {
  /** Background colour, or colour of border and text if `framed`. */
  color?: string;
  framed?: boolean;
  font?: Font;
  size?: number;
  children: string;
}

/** Flat button, filled or with a border only. */
export const FlatButton = ({
  color = palette.lagoon,
  framed = false,
  font = 'bold',
  size = 16,
  style,
  children,
  ...touch
}: Props) => (
  <Touch
    {...touch}
    style={[styles.button, framed ? { borderWidth: 1, borderColor: color } : { backgroundColor: color }, style]}
  >
    <Text font={font} size={size} color={framed ? color : palette.white} maxFontSizeMultiplier={1.5}>
      {children}
    </Text>
  </Touch>
);

const styles = StyleSheet.create({
  button: { height: 50, alignItems: 'center', justifyContent: 'center', borderRadius: 6 },
});
