import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Entry } from '#/shared/battle/records';
import { Picture } from '#/shared/common/Picture';
import { palette } from '#/shared/style/palette';
import { Caption, Creator } from './Creator';

interface Props {
  entry: Entry;
  /** Shown over the picture. */
  children?: ReactNode;
}

/** An entry as large as the screen is wide, with its creator and caption. */
export function EntryPicture({ entry, children }: Props) {
  const side = useWindowDimensions().width - 32;
  return (
    <View style={[styles.picture, { width: side, height: side }]}>
      <Picture source={entry.images} width={side} height={side} fit="cover" label={entry.caption || 'Entry'} />
      <Creator entry={entry} />
      <Caption>{entry.caption}</Caption>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', borderRadius: 8, overflow: 'hidden', backgroundColor: palette.mist },
});
