import { StyleSheet, View } from 'react-native';
import { PendingIndicator } from '#/shared/common/PendingIndicator';
import { palette } from '#/shared/style/palette';

/** Stands in a sheet while everybody's answers are on their way, which takes minutes in a large company and on a slow line. */
export const AnswersLoading = () => (
  <View style={styles.room}>
    <PendingIndicator color={palette.slate}>Everybody’s answers are still loading…</PendingIndicator>
  </View>
);

const styles = StyleSheet.create({ room: { minHeight: 160, justifyContent: 'center', paddingHorizontal: 16 } });
