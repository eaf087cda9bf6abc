import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { palette } from '#/shared/style/palette';
import { coverUrl } from './covers';

const dark = (opacity: number) => `rgba(0, 0, 0, ${opacity})`;

/** Gradients by height. They make white text readable on any picture. */
const veils = {
  60: { colors: [dark(0), dark(101 / 255), dark(147 / 255)], locations: [0, 0.25, 1] },
  140: { colors: [dark(0.27), dark(0.52)], locations: [0, 1] },
  185: { colors: [dark(0.2), dark(0.1), dark(0.62)], locations: [0, 0.4, 1] },
} as const;

interface Props {
  image: string | undefined;
  height: keyof typeof veils;
  /** Shown at the bottom. */
  children: ReactNode;
}

/** A topic's picture, darkened for the text on it. */
export const Cover = ({ image, height, children }: Props) => (
  <View style={[styles.cover, { height }]}>
    <Picture source={coverUrl(height === 185 ? 320 : 160, image)} fit="cover" style={StyleSheet.absoluteFill} />
    <LinearGradient {...veils[height]} style={StyleSheet.absoluteFill} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  cover: { justifyContent: 'flex-end', overflow: 'hidden', backgroundColor: palette.violet },
});
