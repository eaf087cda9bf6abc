import { StyleSheet, View } from 'react-native';
import { PendingIndicator } from '#/shared/common/PendingIndicator';
import { palette } from '#/shared/style/palette';

/** Loading state of a sheet. In a large company, all answers take minutes to load on a slow connection. */
export const AnswersLoading = () => (
  <View style={styles.room}>
    <PendingIndicator color={palette.slate}>Everybody’s answers are still loading…</PendingIndicator>
  </View>
);

const styles = StyleSheet.create({ room: { minHeight: 160, justifyContent: 'center', paddingHorizontal: 16 } });
