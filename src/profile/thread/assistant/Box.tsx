import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, TextLanguage } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';

/** A panel of the assistant, above the reply field. */
export const Box = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.box}>
    <TextLanguage.Provider value="en">
      <Text font="bold" size={13} color={palette.violet}>
        {title}
      </Text>
    </TextLanguage.Provider>
    {children}
  </View>
);

const styles = StyleSheet.create({
  box: { marginHorizontal: 12, marginBottom: 8, padding: 12, gap: 6, borderRadius: 8, backgroundColor: palette.mist },
});
