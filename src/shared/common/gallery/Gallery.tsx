import { Fragment } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { palette } from '#/shared/style/palette';
import { Text } from '../Text';
import { buttons, indicators } from './controls';
import { forms } from './forms';
import { lists } from './lists';
import { moving } from './moving';
import { overlays } from './overlays';
import { people } from './people';
import { rewards } from './rewards';
import { sharing } from './sharing';
import { writing } from './writing';

const sections = {
  ...buttons,
  ...indicators,
  ...people,
  ...rewards,
  ...lists,
  ...moving,
  ...overlays,
  ...writing,
  ...forms,
  ...sharing,
};

/**
 * All shared controls on one page, to check them after a change. `--props '{"only":"List"}'` shows only those with this
 * name.
 */
export const Gallery = ({ only = '' }: { only?: string }) => (
  <ScrollView style={styles.page} contentContainerStyle={styles.content}>
    {Object.entries(sections)
      .filter(([name]) => name.includes(only))
      .map(([name, control]) => (
        <Fragment key={name}>
          <Text size={12} color={palette.fog}>
            {name}
          </Text>
          <View style={styles.control}>{control}</View>
        </Fragment>
      ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.violet },
  content: { padding: 16 },
  control: { marginTop: 4, marginBottom: 16 },
});
