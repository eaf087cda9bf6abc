import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';
import { DataUsePolicy } from './DataUsePolicy';

/** A white box with a title, narrower than the window. */
export function WhiteBox({ title, height, children }: { title: string; height?: number; children: ReactNode }) {
  const { width } = useWindowDimensions();
  return (
    <View style={[styles.box, { width: width - 64, height }]}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

interface ButtonProps {
  color: string;
  onPress: () => void;
  children: string;
}

export const TextButton = ({ color, onPress, children }: ButtonProps) => (
  <Touch onPress={onPress}>
    <Text color={color} style={styles.button}>
      {children}
    </Text>
  </Touch>
);

export const ButtonRow = ({ children }: { children: ReactNode }) => <View style={styles.buttons}>{children}</View>;

/** The data use policy, with the given buttons below. */
export const PolicyBox = ({ children }: { children: ReactNode }) => (
  <WhiteBox title="Data Use Policy" height={400}>
    <ScrollView nestedScrollEnabled style={styles.policy}>
      <DataUsePolicy />
    </ScrollView>
    <ButtonRow>{children}</ButtonRow>
  </WhiteBox>
);

const styles = StyleSheet.create({
  box: { padding: 20, paddingBottom: 16, borderRadius: 12, backgroundColor: palette.white },
  title: { marginBottom: 12, fontFamily: 'Roboto-Bold', fontSize: 20, color: palette.ink },
  policy: { flex: 1 },
  buttons: { marginTop: 16, flexDirection: 'row', justifyContent: 'flex-end', gap: 24 },
  button: { fontFamily: 'Roboto-Medium', fontSize: 15 },
});
