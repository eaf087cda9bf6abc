import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';

interface Props {
  /** It has just come: screen readers read it. */
  isNew?: boolean;
  children: ReactNode;
}

/** What somebody wrote. */
export const MessageText = ({ isNew, children }: Props) => (
  <Text role={isNew ? 'status' : undefined} size={13} color={palette.ink} style={styles.words}>
    {children}
  </Text>
);

/** What somebody wrote, under what it is about. */
export const TitledText = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.headed}>
    <Text font="bold" size={13} color={palette.ink} style={styles.words}>
      {title}
    </Text>
    <MessageText>{children}</MessageText>
  </View>
);

const styles = StyleSheet.create({ words: { lineHeight: 20 }, headed: { gap: 4 } });
