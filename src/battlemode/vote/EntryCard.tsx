import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { KnownEntry } from '#/shared/battle/ranking';
import { LiveRegion } from '#/shared/common/liveRegion';
import { Picture } from '#/shared/common/Picture';
import { Spinner } from '#/shared/common/Spinner';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';
import { Caption } from '../parts/Creator';
import { picturesOf } from '../parts/pictures';
import { xpBadge } from '../parts/Xp';
import type { GivenVote } from './useVoting';
import { VoteResult } from './VoteResult';

interface Props {
  side: number;
  entry?: KnownEntry;
  following?: KnownEntry;
  given?: GivenVote;
  onHold: () => void;
}

/** The entry to judge, on top of the next ones. Its creator is hidden until the user has voted. */
export function EntryCard({ side, entry, following, given, onHold }: Props) {
  const [loaded, setLoaded] = useState<string>();
  /** Pictures that show after the vote. */
  const ahead = [entry && picturesOf(entry.house).banner, entry && xpBadge, following?.images].filter(
    (source) => source !== undefined,
  );
  return (
    <View style={{ width: side, alignSelf: 'center' }}>
      <View style={[styles.card, { width: side, height: side }]}>
        {entry && loaded !== entry.id && <Spinner color={palette.white} />}
        {entry && (
          // Screen readers announce the next entry.
          <LiveRegion role="status" style={StyleSheet.absoluteFill}>
            <Touch
              key={entry.id}
              activeOpacity={0.9}
              label={entry.caption || 'Entry'}
              onLongPress={onHold}
              style={StyleSheet.absoluteFill}
            >
              <Picture
                source={entry.images}
                width={side}
                height={side}
                fit="cover"
                onLoad={() => setLoaded(entry.id)}
              />
              <Caption>{entry.caption}</Caption>
            </Touch>
          </LiveRegion>
        )}
        {entry && given && <VoteResult entry={entry} given={given} />}
      </View>
      <View style={[styles.below, { marginHorizontal: 12 }]} />
      <View style={[styles.below, { marginHorizontal: 24, opacity: 0.15 }]} />
      {ahead.map((source) => (
        <Picture key={source} source={source} width={1} height={1} style={styles.ahead} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden', backgroundColor: 'rgba(255, 255, 255, 0.2)' },
  below: {
    height: 8,
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
    backgroundColor: palette.white,
    opacity: 0.3,
  },
  ahead: { position: 'absolute', opacity: 0 },
});
