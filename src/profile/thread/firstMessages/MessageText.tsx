import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';

interface Props {
  /** The message has just arrived, so screen readers announce it. */
  isNew?: boolean;
  children: ReactNode;
}

/** Text of a message. */
export const MessageText = ({ isNew, children }: Props) => (
  <Text role={isNew ? 'status' : undefined} size={13} color={palette.ink} style={styles.words}>
    {children}
  </Text>
);

/** Text of a message with a title. */
export const TitledText = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.headed}>
    <Text font="bold" size={13} color={palette.ink} style={styles.words}>
      {title}
    </Text>
    <MessageText>{children}</MessageText>
  </View>
);

const styles = StyleSheet.create({ words: { lineHeight: 20 }, headed: { gap: 4 } });
