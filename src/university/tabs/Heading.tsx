import { StyleSheet } from 'react-native';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';

/** Heading above a group of sessions. */
export const Heading = ({ children }: { children: string }) => (
  <Text font="bold" size={13} color={palette.slate} role="heading" style={styles.heading}>
    {children}
  </Text>
);

const styles = StyleSheet.create({ heading: { paddingHorizontal: 16, paddingTop: 18, paddingBottom: 6 } });
