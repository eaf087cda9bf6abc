import { type ReactNode, type Ref, useEffect, useState } from 'react';
import { Animated, StyleSheet, type TextInput, View } from 'react-native';
import { palette } from '#/shared/style/palette';
import { Input, type InputProps } from './Input';
import { Text } from './Text';

interface FrameProps {
  /** Floating label: inside the empty field, and on its outline once the field is focused or filled. */
  label?: string;
  /** Hint below the field. */
  caption?: string;
  color?: string;
  active: boolean;
  /** The label is on the outline. */
  raised: boolean;
  children: ReactNode;
}

/** Outline, label and hint of a form field, also for fields that are not text inputs. */
export function FieldFrame({ label, caption, color = palette.night, active, raised, children }: FrameProps) {
  const [rise] = useState(() => new Animated.Value(raised ? 1 : 0));
  useEffect(
    () => Animated.timing(rise, { toValue: raised ? 1 : 0, duration: 120, useNativeDriver: true }).start(),
    [rise, raised],
  );
  const to = (value: number, rest: number) => rise.interpolate({ inputRange: [0, 1], outputRange: [rest, value] });
  return (
    <View style={styles.field}>
      <View style={[styles.frame, active && { borderColor: color }]}>
        {active && <View style={[styles.active, { borderColor: color }]} />}
        {children}
        {label && (
          <Animated.View
            aria-hidden
            style={[styles.label, { transform: [{ translateY: to(-27, 0) }, { scale: to(0.75, 1) }] }]}
          >
            <Text size={16} color={active ? color : palette.slate} numberOfLines={1} maxFontSizeMultiplier={1.3}>
              {label}
            </Text>
          </Animated.View>
        )}
      </View>
      {caption && (
        <Text size={12} color={active ? color : palette.slate} style={styles.caption}>
          {caption}
        </Text>
      )}
    </View>
  );
}

interface Props extends InputProps, Pick<FrameProps, 'label' | 'caption' | 'color'> {
  ref?: Ref<TextInput>;
}

/** Text field with a floating label. Its placeholder shows once the label has moved up. */
export function Field({ label, caption, color, placeholder, onFocus, onBlur, style, ...input }: Props) {
  const [active, setActive] = useState(false);
  const raised = active || Boolean(input.value);
  return (
    <FieldFrame label={label} caption={caption} color={color} active={active} raised={raised}>
      <Input
        aria-label={label ?? placeholder}
        placeholder={label && !raised ? undefined : placeholder}
        // Multiline fields grow with their text instead of scrolling. iOS keeps only the end of such a field above the
        // keyboard.
        scrollEnabled={!input.multiline}
        {...input}
        onFocus={(event) => {
          setActive(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setActive(false);
          onBlur?.(event);
        }}
        style={[styles.input, input.multiline && styles.several, style]}
      />
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  field: { gap: 4 },
  frame: { minHeight: 56, borderWidth: 1, borderRadius: 4, borderColor: palette.smoke, backgroundColor: palette.white },
  active: { ...StyleSheet.absoluteFill, borderWidth: 1, borderRadius: 3, pointerEvents: 'none' },
  label: {
    position: 'absolute',
    top: 16,
    left: 10,
    paddingHorizontal: 4,
    backgroundColor: palette.white,
    transformOrigin: 'left',
    pointerEvents: 'none',
  },
  caption: { paddingHorizontal: 14 },
  input: { minHeight: 54, paddingHorizontal: 14 },
  several: { minHeight: 96, paddingTop: 16, paddingBottom: 12, lineHeight: 22, textAlignVertical: 'top' },
});
