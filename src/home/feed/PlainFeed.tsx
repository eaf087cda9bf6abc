import { StyleSheet } from 'react-native';
import { List } from '#/shared/common/List';
import { Text } from '#/shared/common/Text';
import { usePages } from '#/shared/reading';
import { palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';
import { readFeed } from './records';

/** The feed's cards as plain texts: the home scene may take little longer to show them. */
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
