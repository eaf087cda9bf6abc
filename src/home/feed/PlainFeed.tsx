import { StyleSheet } from 'react-native';
import { List } from '#/shared/common/List';
import { Text } from '#/shared/common/Text';
import { usePages } from '#/shared/reading';
import { palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';
import { readFeed } from './records';

/** The feed's cards as plain text, the baseline for measuring how fast the home scene shows them. */
export const PlainFeed = () => (
  <List
    rows={usePages(readFeed, useUser()?.company, [])}
    keyOf={({ id }) => id}
    renderRow={({ reason }) => (
      <Text size={13} color={palette.white} style={styles.card}>
        {reason}
      </Text>
    )}
  />
);

const styles = StyleSheet.create({ card: { minHeight: 56, marginTop: 15 } });
