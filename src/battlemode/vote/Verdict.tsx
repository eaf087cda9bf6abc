import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { KnownEntry } from '#/shared/battle/ranking';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';
import { Creator } from '../parts/Creator';
import { picturesOf } from '../parts/pictures';
import { xpBadge } from '../parts/Xp';
import type { Given } from './useVoting';

const FADE = 1000;
const SHOWN = 800;
const LEAVES = 2800;

/** Tells whose entry the user has voted for, and what it got. The last one stays. */
export function Verdict({ entry, given: { gain, last } }: { entry: KnownEntry; given: Given }) {
  const [shade] = useState(() => new Animated.Value(0));
  const [size] = useState(() => new Animated.Value(2));
  const [figure] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const to = (value: Animated.Value, toValue: number, duration: number, delay = 0) =>
      Animated.timing(value, { toValue, duration, delay, useNativeDriver: true });
    const moves = Animated.parallel([
      Animated.sequence([to(shade, 1, FADE), ...(last ? [] : [to(shade, 0, FADE, LEAVES - FADE)])]),
      to(figure, 1, 1, SHOWN),
      to(size, 1, SHOWN, SHOWN),
    ]);
    moves.start();
    return () => moves.stop();
  }, [shade, size, figure, last]);
  return (
    <Animated.View style={[styles.veil, { opacity: shade }]}>
      <Creator entry={entry} />
      <Picture source={picturesOf(entry.house).banner} width={40} height={92} style={styles.banner} />
      <Animated.View style={[styles.middle, { opacity: figure }]}>
        <View role="status" style={styles.gain}>
          <Text font="black" size={40} color={palette.white}>
            +{gain}
          </Text>
          <Animated.View style={{ transform: [{ scale: size }] }}>
            <Picture source={xpBadge} width={44} height={44} label="XP" />
          </Animated.View>
        </View>
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.36)', pointerEvents: 'none' },
  banner: { position: 'absolute', top: 0, right: 16 },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  gain: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 8,
    paddingHorizontal: 24,
    borderRadius: 40,
    backgroundColor: 'rgba(41, 26, 131, 0.75)',
  },
});
