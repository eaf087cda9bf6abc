import { type Ref, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text, TextLanguage } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';
import type { Kind } from './requests';

const labels: Record<Kind, string> = {
  peer: 'Reject Peer Feedback',
  session: 'Reject Session Feedback',
  welcome: 'Reject Welcome Feedback',
  checkin: 'Reject Peer Checkin',
};

const RISE = 120;

interface Props {
  /** Kind of the dragged request; undefined hides the zone below the screen. */
  kind?: Kind;
  /** The area in which releasing a face rejects its request. */
  square: Ref<View>;
}

/** Slides up from the bottom of the screen while a face is dragged. */
export function RejectZone({ kind, square }: Props) {
  const [rise] = useState(() => new Animated.Value(0));
  // Keeps its label while it slides out.
  const [label, setLabel] = useState(kind);
  if (kind && kind !== label) setLabel(kind);
  useEffect(() => {
    Animated.spring(rise, { toValue: kind ? -RISE : 0, useNativeDriver: true }).start();
  }, [rise, kind]);
  return (
    <View style={styles.foot}>
      <View ref={square} collapsable={false} style={styles.square} />
      {label && (
        <Animated.View aria-hidden={!kind} style={[styles.zone, { transform: [{ translateY: rise }] }]}>
          <Picture source={require('#/images/tray/round_reject.png')} width={32} height={32} />
          <TextLanguage.Provider value="en">
            <Text size={18} color={palette.white} style={styles.label}>
              {labels[label]}
            </Text>
          </TextLanguage.Provider>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  foot: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 160,
    alignItems: 'center',
    justifyContent: 'flex-end',
    // Otherwise browsers could scroll the scene down to the hidden zone.
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  square: { width: 120, height: 120 },
  zone: { position: 'absolute', bottom: -86, alignItems: 'center', gap: 8 },
  label: {
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderRadius: 18,
    overflow: 'hidden',
    backgroundColor: palette.slate,
  },
});
