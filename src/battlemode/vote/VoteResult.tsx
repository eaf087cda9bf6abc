import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { KnownEntry } from '#/shared/battle/ranking';
import { Picture } from '#/shared/common/Picture';
import { Creator } from '../parts/Creator';
import { Gain } from '../parts/Gain';
import { picturesOf } from '../parts/pictures';
import type { GivenVote } from './useVoting';

const FADE = 1000;
/** Milliseconds after the vote at which the result fades out. */
export const RESULT_MS = 2800;

/** Shows the creator of the entry, and the points that the user's vote has given it. After the last entry it stays. */
export function VoteResult({ entry, given: { gain, last } }: { entry: KnownEntry; given: GivenVote }) {
  const [shade] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const to = (toValue: number, delay = 0) =>
      Animated.timing(shade, { toValue, duration: FADE, delay, useNativeDriver: true });
    const moves = Animated.sequence([to(1), ...(last ? [] : [to(0, RESULT_MS - FADE)])]);
    moves.start();
    return () => moves.stop();
  }, [shade, last]);
  return (
    <Animated.View style={[styles.veil, { opacity: shade }]}>
      <Creator entry={entry} />
      <Picture source={picturesOf(entry.house).banner} width={40} height={92} style={styles.banner} />
      <View style={styles.middle}>
        <Gain value={gain} shrinks="badge" />
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.36)', pointerEvents: 'none' },
  banner: { position: 'absolute', top: 0, right: 16 },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
